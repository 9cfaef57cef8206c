/*
 * Fills a scrolling list with one entry per free reward of the season and keeps slot states, claim
 * buttons and indicators in step with the player's tokens. A change in the pass manager starts the
 * work: the entries are rebuilt if the pass id is new, then the reached level is worked out and
 * passed on to entries, scrolling and buttons. List order and level are tied together, as the
 * child at index 0 is level 1.
 */
using SLOT_STATE = Kelvo.Game.BATTLE_PASS_REWARD_SLOT.STATE;

namespace Kelvo.Game;

/// <summary>All levels of the season, with the reward of each.</summary>
public partial class BATTLE_PASS_MENU : MENU_SCREEN_WITH_MENU_BARS
{
    public Node content = null!;
    public Node viewport = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_group = null!;
    public BATTLE_PASS_ENTRY battle_pass_entry_prefab = null!;

    // Who has the premium pass has one wide button, the others two.
    public BASE_BUTTON free_claim_button = null!;
    public BASE_BUTTON premium_claim_button = null!;
    public BASE_BUTTON buy_premium_button = null!;
    public INDICATOR free_claim_button_indicator = null!;
    public INDICATOR premium_claim_button_indicator = null!;

    PREMIUM_BATTLE_PASS_POPUP? premium_battle_pass_popup;
    bool have_just_appeared;
    string shown_pass_id = "";

    IEnumerable<BATTLE_PASS_ENTRY> entries => content.Children.Select(child => child.Get<BATTLE_PASS_ENTRY>()!);

    /// <summary>Each time that the menus lead here.</summary>
    public void init(PREMIUM_BATTLE_PASS_POPUP new_premium_battle_pass_popup) => premium_battle_pass_popup = new_premium_battle_pass_popup;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Set again at each enabling, so that the first complete update scrolls to the player's
        // level and later ones leave the scroll position alone.
        have_just_appeared = true;
        BATTLE_PASS_ENTRY.slot_button_pressed.listen(this, on_slot_button_pressed);

        if (BATTLE_PASS_MANAGER.inited)
            BATTLE_PASS_MANAGER.battle_pass_changed_event.listen(this, on_battle_pass_changed);
    }

    void on_battle_pass_changed()
    {
        var pass = BATTLE_PASS_MANAGER.get();

        // Both halves are needed to pair the rewards. Leaving here keeps have_just_appeared set,
        // so the scroll still happens once both are there.
        if (pass.get_free_pass_event() is not { } free || pass.get_premium_pass_event() is not { } premium)
            return;

        if (shown_pass_id != free.Id)
            make_entries(free, premium);

        var level = pass.get_level(pass.get_total_token_count());

        foreach (var entry in entries)
        {
            entry.set_active(entry.entry_level <= level);
            entry.set_reward_slot_states(get_state(entry.entry_level, premium_pass: false), get_state(entry.entry_level, premium_pass: true));
        }

        // Level 3 is the child at index 2. At level 0 nothing is reached yet and the index would
        // be -1, so the list stays where it is.
        if (have_just_appeared && level > 0)
            scroll_to(content.Children[level - 1].Placement);

        show_buttons(pass);
        have_just_appeared = false;
    }

    void make_entries(TimedEventView free, TimedEventView premium)
    {
        content.destroy_children();
        var cash_scale_factor = BATTLE_PASS_MANAGER.get().get_cash_scale_factor();

        // Index 0 becomes level 1. Premium rewards are paired by position, and where that list is
        // shorter the entry gets the default value instead of an exception.
        foreach (var (index, reward) in free.ScoreRewards.Index())
            UTILITIES.create_instance(battle_pass_entry_prefab, content)
                .init(index + 1, reward, premium.ScoreRewards.ElementAtOrDefault(index), cash_scale_factor);

        // The layout has to be up to date before scroll_to reads the position and height of an
        // entry.
        dynamic_layout_group.force_update();
        shown_pass_id = free.Id;
    }

    /// <summary>
    /// With level 5 reached and no premium pass, level 3 gives LOCKED_EARNED on the premium side
    /// and CLAIMED or CLAIMABLE on the free side, while level 7 gives LOCKED and UNLOCKED.
    /// </summary>
    static SLOT_STATE get_state(int level, bool premium_pass)
    {
        var pass = BATTLE_PASS_MANAGER.get();
        var is_reached = level <= pass.get_level(pass.get_total_token_count());

        if (premium_pass && !pass.has_premium_pass)
            return is_reached ? SLOT_STATE.LOCKED_EARNED : SLOT_STATE.LOCKED;

        return !is_reached ? SLOT_STATE.UNLOCKED : pass.level_reward_claimed(level, premium_pass) ? SLOT_STATE.CLAIMED : SLOT_STATE.CLAIMABLE;
    }

    void scroll_to(Placement entry) => UTILITIES.centre_item_in_viewport_vertically(
        entry.AnchoredPosition.Y - entry.Height / 2, viewport.Placement, content.Placement);

    void show_buttons(BATTLE_PASS_MANAGER pass)
    {
        // Both indicators get the same count, since has_premium_pass decides which claim button is
        // seen.
        var claimable = pass.get_num_claimable_rewards(pass.get_total_token_count());
        UTILITIES.set_object_visible(premium_claim_button, pass.has_premium_pass);
        UTILITIES.set_object_visible(free_claim_button, !pass.has_premium_pass);
        UTILITIES.set_object_visible(buy_premium_button, !pass.has_premium_pass);
        free_claim_button_indicator.setup(claimable);
        premium_claim_button_indicator.setup(claimable);
        free_claim_button.Interactable = premium_claim_button.Interactable = claimable > 0;
    }
}
