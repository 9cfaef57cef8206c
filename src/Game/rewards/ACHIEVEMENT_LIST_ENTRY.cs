using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void ACHIEVEMENT_COLLECT_REWARD_DELEGATE(ACHIEVEMENT_LIST_ENTRY achievement_list_entry);

public delegate void ACHIEVEMENT_GO_BUTTON_PRESSED_DELEGATE(ACHIEVEMENT_LIST_ENTRY achievement_list_entry);

/// <summary>A row that shows one goal. It neither claims nor leads anywhere itself: it asks the menus to.</summary>
public class ACHIEVEMENT_LIST_ENTRY : Component
{
    public ACHIEVEMENTS_SO? achievements_so;
    public Image? icon;
    public Label? name_label;
    public Label? description_label;
    public PROGRESS_BAR? progress_bar;

    /// <summary>Shown when there is a reward to claim, with the button for it.</summary>
    public Node? claim_visibility;

    /// <summary>Shown otherwise, if there is a screen that helps, with the button that leads there.</summary>
    public Node? go_visibility;

    public REWARD_SLOT[] slots = [];

    // How the row looks, by the names of its animator's triggers.
    public string complete_trigger = "";
    public string incomplete_trigger = "";

    int num_active_slots;

    public static readonly SIGNAL<ACHIEVEMENT_COLLECT_REWARD_DELEGATE> collect_reward_delegate = new();

    public static readonly SIGNAL<ACHIEVEMENT_GO_BUTTON_PRESSED_DELEGATE> go_button_pressed_delegate = new();

    public ACHIEVEMENT achievement { get; private set; } = null!;

    /// <summary>From the press until the row shows what is next, or the same again.</summary>
    public bool is_claiming { get; private set; }

    public virtual void init(ACHIEVEMENT new_achievement)
    {
        achievement = new_achievement;
        var is_ready = achievement.is_ready_to_claim();
        icon?.Picture = achievements_so?.pictures.get_nullable_item(achievement.id);
        name_label?.Text = achievement.get_name();
        description_label?.Text = achievement.get_description();
        progress_bar?.set_bar_level(achievement.get_fraction_complete(), achievement.get_progress_label_text());

        claim_visibility?.SetActive(is_ready);
        go_visibility?.SetActive(!is_ready && achievement.has_valid_go_target);
        Node.Get<Animator>()?.SetTrigger(is_ready ? complete_trigger : incomplete_trigger);
        show_rewards(achievement.get_reward_content());
        reset_after_claim_reward_failed();
    }

    /// <summary>The rewards flash; then the menus are asked to claim them.</summary>
    public void claim_button_pressed()
    {
        if (is_claiming)
            return;

        is_claiming = true;

        if (num_active_slots == 0)
            flash_anim_finished();

        foreach (var slot in slots.Take(num_active_slots))
            slot.play_flash_anim();
    }

    /// <summary>To be called when the rewards are the player's, and before the row shows something else.</summary>
    public void show_claimed()
    {
        foreach (var slot in slots.Take(num_active_slots))
            slot.show_claimed();
    }

    public void go_button_pressed() => go_button_pressed_delegate.raise?.Invoke(this);

    public void reset_after_claim_reward_failed()
    {
        is_claiming = false;
        claim_visibility?.Get<BASE_BUTTON>()?.reset_anim_state();

        foreach (var slot in slots.Take(num_active_slots))
            slot.remove_flash_anim();
    }

    /// <summary>Before the player has the pass, nobody would know what its tokens are good for.</summary>
    public static bool should_hide_currency_reward(string currency_id) =>
        currency_id == CURRENCIES.BATTLE_PASS_TOKEN_ID && !BATTLE_PASS_MANAGER.get().battle_pass_active_for_player;

    protected override void OnEnabled()
    {
        if (slots is [var first, ..])
            first.flash_anim_finished_delegate += flash_anim_finished;
    }

    protected override void OnDisabled()
    {
        if (slots is [var first, ..])
            first.flash_anim_finished_delegate -= flash_anim_finished;
    }

    void flash_anim_finished() => collect_reward_delegate.raise?.Invoke(this);

    // What finds no slot is paid all the same.
    void show_rewards(ACHIEVEMENT_REWARD_CONTENT reward)
    {
        num_active_slots = 0;

        foreach (var currency in reward.currencies.Where(currency => !should_hide_currency_reward(currency.content_id)))
            next_slot()?.init_with_reward(currency);

        foreach (var item in reward.items)
            next_slot()?.init_with_reward(item);

        for (var i = 0; i < slots.Length; i++)
            UTILITIES.set_object_visible(slots[i], i < num_active_slots);

        // The row may have shown another number of them before.
        LAYOUT_UPDATES.force(LAYOUT_UPDATES.below(Node));

        REWARD_SLOT? next_slot() => num_active_slots < slots.Length ? slots[num_active_slots++] : null;
    }
}
