/*
 * Raises a signal for the popup that explains the current stage of a case. The popup for opening
 * goes out when interaction is enabled. The two for collecting are polled in OnStep, one after the
 * other, once the rewards are out.
 */
namespace Kelvo.Game;

public delegate void LOOTBOX_OPEN_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>What a player is told about the first case.</remarks>
public partial class LOOTBOX_OPEN
{
    public TUTORIAL_POPUP tut5_open_the_case = null!;
    public TUTORIAL_POPUP tut6_prowler_pieces = null!;
    public TUTORIAL_POPUP tut6aa_collect = null!;

    public static readonly SIGNAL<LOOTBOX_OPEN_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>
    /// The reveal shows the button as its last step and leaves the state alone, so both together
    /// mean that the tiles have finished.
    /// </summary>
    bool are_rewards_out => state == STATES.ANIMATE_OPENING && collect_button.Node.ActiveSelf;

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        show_if_new(tut5_open_the_case);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (!are_rewards_out || TUTORIAL_MANAGER.any_active_popup)
            return;

        // Nobody collects pieces before they know what these are for.
        if (TUTORIAL_DATA.can_show_tutorial(tut6_prowler_pieces.tutorial_id))
        {
            show_if_new(tut6_prowler_pieces);
            return;
        }

        // Not reached while a popup is open or the one about pieces is still due; until then the
        // button stays as it was.
        collect_button.Interactable = true;
        show_if_new(tut6aa_collect);
    }

    static void show_if_new(TUTORIAL_POPUP popup)
    {
        if (TUTORIAL_DATA.can_show_tutorial(popup.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(popup, null, null, GLOBAL.INVALID_INT);
    }
}
