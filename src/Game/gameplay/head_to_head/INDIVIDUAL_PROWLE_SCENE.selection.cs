/*
 * Leads from choosing an opponent to the ladder, with the screens changed behind a black picture.
 * get_first_screen picks where to begin; later, prowler_chosen and show_prowler_unlock can end in
 * show_in_the_dark, which stores the wanted screen and starts the fade. black_fade_finished then
 * calls show_next_screen, which swaps the screens and fades back in. current_next_screen carries
 * the wish between them, so it has to be set before the fade.
 */
using static Kelvo.Model.Content.RESULTS_CONTENT;

namespace Kelvo.Game;

/// <remarks>Before the ladder, the player chooses an opponent. Who has woken up only one meets that one.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public SCENE_OBJECT<PROWLER_SELECTION> prowler_selection = new();
    public SCENE_OBJECT<PROWLER_STATS_POPUP> prowler_stats_popup = new();
    public SCENE_OBJECT<PROWLER_LEVELLING_POPUP> prowler_levelling_popup = new();
    public SCENE_OBJECT<PROWLER_UNLOCK> prowler_unlock = new();

    /// <summary>
    /// INVALID while no change is waiting; a black fade then swaps nothing.
    /// </summary>
    SCREEN current_next_screen = SCREEN.INVALID;

    /// <summary>Who has thought about it once and chosen again knows what they want.</summary>
    bool has_offered_levels;

    // These screens follow each other in the dark.
    protected override void black_fade_finished()
    {
        if (is_case_over_round)
        {
            case_fade_finished();
            return;
        }

        base.black_fade_finished();

        if (!has_faded_to_black())
            return;

        // A finished game goes first: a screen that is still waiting isn't shown.
        if (GAMEPLAY_DATA.get().game_finished)
            leave_round();
        else if (current_next_screen != SCREEN.INVALID)
            show_next_screen();
    }

    void show_next_screen()
    {
        // Has to come before the assignment, while screen still names the old one. The assignment
        // also clears the wish, so that a later fade doesn't repeat it.
        hide_current_screen();
        (screen, current_next_screen) = (current_next_screen, SCREEN.INVALID);
        show_current_screen();
        fade_from_black();

        if (screen == SCREEN.PROWLER_UNLOCK)
            prowler_unlock.obj.init();
    }

    /// <returns>INVALID if nobody wants to play.</returns>
    static SCREEN get_first_screen()
    {
        switch (get_offers())
        {
            case []:
                return SCREEN.INVALID;
            case [var only]:
                take_offers(only);
                return SCREEN.LADDER;
            default:
                return SCREEN.PROWLER_SELECT;
        }
    }

    void prowler_chosen()
    {
        var prowler = PROWLER_COLLECTION_MANAGER.get().get_prowler(GAMEPLAY_DATA.get().current_prowler_id)!;
        var stake = energy_reward_multiplier.value;

        // Offers are compared without the stake: with 1000 in the middle, 1500 at most and a stake
        // of 2, the popup gets 2000 and 3000. Without a card or a better offer, the ladder follows
        // at once.
        if (!has_offered_levels && can_be_levelled_up(prowler) && get_max_offer_for_prowler(prowler.id) is { } card && get_offer(card, STARTING_OFFER_KEY) is var max_offer && max_offer > middle_offer.value)
        {
            has_offered_levels = true;
            prowler_levelling_popup.obj.show_levelup_prowler_popup(prowler, middle_offer.value * stake, max_offer * stake, KELVO_SAVE_MANAGER.get().player_level, prowler_selection.obj.choose_again);
        }
        else
        {
            show_ladder();
        }
    }

    /// <summary>Only where the player has got to: for an easier stage it isn't worth its price.</summary>
    static bool can_be_levelled_up(COLLECTED_PROWLER prowler)
    {
        var player_level = KELVO_SAVE_MANAGER.get().player_level;
        return prowler.level < player_level
            && PROWLER_COLLECTION_MANAGER.get().insitu_levelling_active()
            && STAGE_DATA.get_highest_unlocked_stage_index(player_level) == (int)STAGE_DATA.get_current_stage();
    }

    void show_prowler_unlock(COLLECTED_PROWLER prowler, int old_level, long current_offer, long new_offer)
    {
        // The prowler must have its new level by now, since prowler.level is passed next to
        // old_level, and there must be an offer card for it.
        take_offers(get_max_offer_for_prowler(prowler.id)!);
        prowler_unlock.obj.set_insitu_level_up();
        prowler_unlock.obj.init_params(
            prowler.id, old_level, prowler.level, prowler.stars, prowler.stars, current_offer, new_offer, prowler.red_stars, prowler.red_stars);
        show_in_the_dark(SCREEN.PROWLER_UNLOCK);
    }

    void show_ladder() => show_in_the_dark(SCREEN.LADDER);

    void show_in_the_dark(SCREEN next)
    {
        current_next_screen = next;
        fade_to_black();
    }
}
