/*
 * Stands in for the round around a ladder: it hands out shuffled amounts, sets the ladder up and
 * starts its cascade. From there the delegates lead on: let_pick reveals the middle offers once
 * they have appeared, and show_offers sets the three offers after the pick. OnLateStep keeps the
 * steps of the ladder from being taken.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Does for a ladder that begins with a pick what its round would do, and ends where the player could choose.</summary>
public class LADDER_PICK_GALLERY : Component
{
    const string PROWLER = "items.prowlers.Vorrak";

    public MOCK_LADDER ladder = null!;
    public Camera lens = null!;

    readonly long[] amounts = [4_000, 6_000, 10_000];

    public void see_again()
    {
        UTILITIES.hide_object(ladder);
        UTILITIES.show_object(ladder);
    }

    protected override void OnStarted()
    {
        // Calls the first callback at once, so no popup has to be answered.
        LADDER.ladder_show_buy_powerup_popup.listen(this, (take, _, _, _) => take());
        GAMEPLAY_SCREEN.gameplay_screen_finished_delegate.listen(this, ladder.on_disconnect);
        MIDDLE_OFFERS_GROUP.middle_offers_appear_anim_finished.listen(this, let_pick);
        MIDDLE_OFFERS_GROUP.middle_offers_transition_anim_finished.listen(this, show_offers);
        // Must come before the buttons get their amounts, because show_offers later looks up the
        // picked one by its index in the same array.
        ARRAY.shuffle(amounts, 0, amounts.Length);

        foreach (var (button, amount) in ladder.middle_offer_buttons.Zip(amounts))
            button.set_cash_value(amount);

        GAMEPLAY_DATA.get().current_prowler_id = PROWLER;
        ladder.set_camera(lens);
        ladder.set_first_prowle();
        UTILITIES.show_object(ladder);
        UTILITIES.hide_object(ladder.Node.Find("pause")!);
        ladder.show_initial_cascade();
    }

    // Whoever took one would be in a round.
    protected override void OnLateStep()
    {
        foreach (var step in ladder.ladder_steps)
            step.interactable = false;
    }

    void let_pick()
    {
        ladder.middle_offers_appear_anim_finished();

        foreach (var button in ladder.middle_offer_buttons)
            button.show_pre_reveal_middle_offer();
    }

    void show_offers()
    {
        // A pick of 6,000 makes the low offer 3,000 and the high one 12,000.
        var picked = amounts[ladder.middle_offers_group!.picked_index];
        INDIVIDUAL_PROWLE_SCENE.middle_offer.value = picked;
        INDIVIDUAL_PROWLE_SCENE.low_offer.value = picked / 2;
        INDIVIDUAL_PROWLE_SCENE.high_offer.value = picked * 2;
        ladder.middle_offers_transition_anim_finished();
    }
}
