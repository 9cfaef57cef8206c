/*
 * Carries out one move of the player or the prowler and redraws the ladder to match.
 * restore_ladder_steps shows the standing before the move; move_contestant or move_prowler then
 * recolours the rung being left, advances positions and sends the runner after it. Both read the
 * step indexes again after the advance, so they mean the old rung before that call and the new one
 * after it. Each move ends by telling the clockwork what comes next, which for the prowler may be
 * the push-back offer.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>One of the two moves by one rung.</remarks>
public partial class LADDER
{
    const float PROWLER_ARROW_SECONDS = 0.9f;

    public LADDER_RUNNER contestant_runner = null!;
    public LADDER_RUNNER prowler_runner = null!;
    public PROWLER prowler_on_step = null!;
    public LADDER_LAYOUT layout = null!;

    /// <summary>Where the player is safe.</summary>
    public Node home = null!;

    void show_opponents()
    {
        layout.make_room([HIGH_OFFER_LADDER_STEP_INDEX, INITIAL_OFFER_LADDER_STEP_INDEX, LOW_OFFER_LADDER_STEP_INDEX], at_once: true);
        var prowler_id = GAMEPLAY_DATA.get().current_prowler_id;
        prowler.set_id(prowler_id);
        prowler_on_step.set_id(prowler_id);
        prowler_name.Text = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).nickname.ToUpperInvariant();
    }

    /// <summary>Shows how the two stand before one of them moves.</summary>
    void restore_ladder_steps()
    {
        for (var i = 0; i < ladder_steps.Length; i++)
            restore(ladder_steps[i], i);

        make_room_for_runners(at_once: true);
        contestant_runner.stand_on(ladder_steps[contestant_step_index].Node);

        // Before its first move the prowler has no rung, so its runner is left alone.
        if (positions.prowler_is_on_ladder)
            prowler_runner.stand_on(ladder_steps[prowler_step_index].Node);

        show_prowler_name();
        prowler_place.Placement.Scale = individual_prowle!.stage.prowler_root.Placement.Scale;

        foreach (var face in new PLAYER[] { prowler, prowler_on_step, player })
            face.set_default_texture();

        player.set_worried(prowler_is_about_to_win());
    }

    /// <summary>
    /// The first matching case wins, so their order matters. With the prowler on 2 and the player
    /// on 4, rung 2 is red, 0 and 1 are dark red, 3 is light, 4 is current and the rest are dark.
    /// </summary>
    void restore(LADDER_STEP step, int index)
    {
        if (index == prowler_step_index)
            step.show_red();
        else if (index < prowler_step_index || index == GLOBAL.FIRST_INDEX)
            step.show_dark_red();
        else if (index < contestant_step_index)
            step.show_light();
        else if (index == contestant_step_index)
            step.show_current_immediate();
        else
            step.show_dark();
    }

    void move_contestant()
    {
        ladder_steps[contestant_step_index].show_light();
        positions.move_contestant();

        if (ladder_steps.ElementAtOrDefault(contestant_step_index) is { } step)
            step.show_current();

        // Home is chosen before the array is indexed, because the new index may lie past the last
        // rung, where the lookup above finds nothing to light. The cheat makes contestant_has_won
        // true as well, so the runner can go home from a rung further up.
        contestant_runner.hop_to(contestant_has_won() ? home : ladder_steps[contestant_step_index].Node, is_last: contestant_has_won());
        make_room_for_runners(at_once: false);
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_CONTESTANT_MOVES);
        make_a_pause_before_finishing();
    }

    void move_prowler()
    {
        if (positions.prowler_is_on_ladder)
            ladder_steps[prowler_step_index].show_dark_red();

        positions.move_prowler();
        ladder_steps[prowler_step_index].show_prowler_arrow(prowler_has_won());
        prowler_runner.hop_to(ladder_steps[prowler_step_index].Node, is_last: prowler_has_won());
        show_prowler_name();
        make_room_for_runners(at_once: false);
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_PROWLER_MOVES);

        // A gap of 1 counts: with the player on 4, a move from 2 to 3 brings the threat. A gap of
        // 0 does not, and can_push_back needs the same gap, so a caught player gets neither threat
        // nor offer.
        if (prowler_is_about_to_win())
            clockwork.do_later(PROWLER_ARROW_SECONDS, threaten_player);

        if (can_push_back)
            clockwork.make_a_pause(STATE.OFFERING_PUSHBACK, PROWLER_ARROW_SECONDS);
        else
            make_a_pause_before_finishing();
    }

    void make_room_for_runners(bool at_once) => layout.make_room([contestant_step_index, prowler_step_index], at_once);

    // It stands on the first rung, where the prowler needs the place for itself.
    void show_prowler_name() => UTILITIES.set_object_visible(prowler_name, prowler_step_index != GLOBAL.FIRST_INDEX);

    void threaten_player()
    {
        ladder_steps[contestant_step_index].tremble();
        player.set_worried(true);
    }
}
