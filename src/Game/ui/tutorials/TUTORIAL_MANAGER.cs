namespace Kelvo.Game;

/// <summary>
/// Decides which step of the tutorial the player sees. Screens have the popups and ask for them here; each step is shown
/// once. There is one manager for the whole game.
/// </summary>
public partial class TUTORIAL_MANAGER : Component
{
    const int AWAIT_FRAME_DELAY_IN_MS = 10;

    /// <summary>Points at what is meant. Screens copy it to where they need it.</summary>
    public Node tutorial_arrow_prefab_ref = null!;

    /// <summary>The prowlers who explain.</summary>
    public PROWLER_CONTENT_SO prowler_content_so_ref = null!;

    static readonly SHARED<TUTORIAL_MANAGER?> instance = new();

    /// <summary>The popups on screen, by step.</summary>
    readonly Dictionary<TUTORIAL_ID, TUTORIAL_POPUP> ids = [];

    public static Node? tutorial_arrow_prefab => instance.value?.tutorial_arrow_prefab_ref;

    public static PROWLER_CONTENT_SO? prowler_content_so => instance.value?.prowler_content_so_ref;

    public static bool any_active_popup => instance.value?.ids.Count > 0;

    /// <summary>One of them has to be closed before anything else can be done.</summary>
    public static bool any_popup_in_the_way => instance.value?.ids.Values.Any(popup => popup.is_in_the_way) == true;

    public static bool is_tutorial_popup_active(TUTORIAL_ID id) => instance.value?.ids.ContainsKey(id) == true;

    /// <summary>Ends when no popup is on screen.</summary>
    public static async Task wait_for_no_active_tutorial_popups()
    {
        do
        {
            await ENGINE.world.Clock.Delay(AWAIT_FRAME_DELAY_IN_MS);
        }
        while (any_active_popup);
    }

    /// <param name="finished_callback">The player has seen the step and closed it.</param>
    /// <param name="ignore_callback">The step has been shown before, is on screen, or has no place there.</param>
    /// <param name="body_value">Takes its place in the text, unless it is <see cref="GLOBAL.INVALID_INT"/>.</param>
    public void show_tutorial_popup(TUTORIAL_POPUP? tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value)
    {
        if (!GLOBAL.PTR_IS_VALID_ELSE_ASSERT(tutorial_popup, "TUTORIAL_MANAGER ERROR show_tutorial_popup tutorial_popup==null"))
            return;

        TUTORIAL_ID id = tutorial_popup.tutorial_id;

        // The player may have left the screen meanwhile. There the step would lie in wait, and nobody could close it.
        var can_be_seen = tutorial_popup.Node.Parent is not { IsActive: false };

        if (!can_be_seen || is_tutorial_popup_active(id) || !TUTORIAL_DATA.can_show_tutorial(id))
        {
            ignore_callback?.Invoke();
            return;
        }

        var info = TUTORIAL_DATA.get_info(id);
        tutorial_popup.show(info.header_ls_id, get_body_key(info, body_value), info.dark_bg, finished_callback);
        ids[id] = tutorial_popup;

        if (string.IsNullOrEmpty(info.delay_when_closing))
            TUTORIAL_DATA.set_tutorial_been_shown(id);
    }

    public void dismiss_tutorial_popup(TUTORIAL_ID id, bool immediate)
    {
        if (!ids.TryGetValue(id, out var popup) || UTILITIES.object_is_hidden(popup.Node))
            return;

        if (immediate)
            popup.hide_popup_immediately();
        else
            popup.dismiss_popup();
    }

    protected override void OnCreated()
    {
        instance.value = this;
        UTILITIES.set_dont_destroy_on_load(Node);
    }

    static string get_body_key(TUTORIAL_DATA.INFO info, int body_value) => body_value == GLOBAL.INVALID_INT
        ? info.body_ls_id
        : info.body_ls_id.Replace(
            TUTORIAL_DATA.REPLACE_WITH_VALUE_SYMBOL, BASE_UTILITIES.get_string_with_thousand_separators(body_value), StringComparison.Ordinal);

    void tutorial_popup_disappeared(TUTORIAL_ID id)
    {
        if (ids.Remove(id))
            TUTORIAL_DATA.set_tutorial_been_shown(id);
    }

    // It was not closed by the player, so it may come again.
    void tutorial_popup_destroyed(TUTORIAL_ID id) => ids.Remove(id);
}
