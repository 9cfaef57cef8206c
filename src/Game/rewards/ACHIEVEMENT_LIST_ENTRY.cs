namespace Kelvo.Game;

public delegate void ACHIEVEMENT_COLLECT_REWARD_DELEGATE(ACHIEVEMENT_LIST_ENTRY achievement_list_entry);

/// <summary>A row that shows one goal. It claims nothing itself: it asks the menus to.</summary>
public partial class ACHIEVEMENT_LIST_ENTRY : Component
{
    /// <summary>Shown when there is a reward to claim, with the button for it.</summary>
    public Node? claim_visibility;

    public static readonly SIGNAL<ACHIEVEMENT_COLLECT_REWARD_DELEGATE> collect_reward_delegate = new();

    public ACHIEVEMENT achievement { get; private set; } = null!;

    public virtual void init(ACHIEVEMENT new_achievement) => achievement = new_achievement;

    public void claim_button_pressed() => collect_reward_delegate.raise?.Invoke(this);

    public void reset_after_claim_reward_failed() => claim_visibility?.Get<BASE_BUTTON>()?.reset_anim_state();
}
