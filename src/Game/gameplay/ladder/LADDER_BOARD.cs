/*
 * Keeps the looks of the rungs, the runners and the layout in step with positions, which holds
 * where the two stand. The methods that show positions place everything at once, while those that
 * put, move or push somebody change the indices and let the layout shift gradually. Because the
 * indices drive the lookups, whatever concerns the rung being left must happen before positions
 * changes, and whatever concerns the new one after it.
 */
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>The rungs with the two who are on them: whoever moves hops, and the rungs make room.</summary>
public class LADDER_BOARD : Component
{
    /// <summary>The prowler's end comes first. Home lies after the last one.</summary>
    public LADDER_STEP[] steps = [];
    public LADDER_LAYOUT layout = null!;

    /// <summary>Where the player is safe.</summary>
    public Node home = null!;

    public LADDER_RUNNER contestant_runner = null!;
    public LADDER_RUNNER prowler_runner = null!;

    /// <summary>It stands on the first rung, where the prowler needs the place for itself.</summary>
    public Label prowler_name = null!;

    public LADDER_POSITIONS positions { get; } = new();

    /// <summary>
    /// It follows the index, so it means another rung after each move. Once the contestant is home
    /// the index is one past the last rung, which is why move_contestant checks contestant_is_home
    /// before using it again.
    /// </summary>
    public LADDER_STEP contestant_step => steps[positions.contestant_step_index];

    public void show_start(int step_index, long value)
    {
        steps[step_index].show_start(value);
        contestant_runner.stand_on(steps[step_index].Node);
    }

    public void make_room_for_offers() => layout.make_room(
        [LADDER.HIGH_OFFER_LADDER_STEP_INDEX, LADDER.INITIAL_OFFER_LADDER_STEP_INDEX, LADDER.LOW_OFFER_LADDER_STEP_INDEX], at_once: true);

    /// <summary>Shows how the two stand before one of them moves.</summary>
    public void show_positions()
    {
        for (var i = 0; i < steps.Length; i++)
            show_position(steps[i], i);

        make_room_for_runners(at_once: true);
        contestant_runner.stand_on(contestant_step.Node);
        stand_with_prowler();
    }

    /// <summary>Shows how far the prowler has come, whatever the rungs below it show.</summary>
    public void show_prowler_position()
    {
        for (var i = 0; i <= positions.prowler_step_index; i++)
            show_position(steps[i], i);

        make_room_for_runners(at_once: true);
        stand_with_prowler();
    }

    public void put_contestant_on(int step_index)
    {
        positions.put_contestant_on(step_index);
        make_room_for_runners(at_once: false);
        contestant_runner.hop_to(contestant_step.Node, is_last: false);
    }

    public void put_prowler_on(int step_index)
    {
        positions.put_prowler_on(step_index);
        hop_with_prowler();
    }

    /// <param name="goes_home">From wherever it is.</param>
    public void move_contestant(bool goes_home)
    {
        contestant_step.show_light();
        positions.move_contestant();
        // goes_home sends only the runner home. From rung 3 the index still becomes 4 and rung 4
        // shows as current, though the runner hops past it.
        var is_home = goes_home || positions.contestant_is_home;

        if (!positions.contestant_is_home)
            contestant_step.show_current();

        contestant_runner.hop_to(is_home ? home : contestant_step.Node, is_last: is_home);
        make_room_for_runners(at_once: false);
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_CONTESTANT_MOVES);
    }

    public void move_prowler()
    {
        if (positions.prowler_is_on_ladder)
            steps[positions.prowler_step_index].show_dark_red();

        positions.move_prowler();
        // Being caught is judged after the move: a prowler that steps from rung 2 to a contestant
        // on 3 gets the winning arrow here and the arriving hop below.
        steps[positions.prowler_step_index].show_prowler_arrow(positions.contestant_is_caught);
        hop_with_prowler();
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_PROWLER_MOVES);
    }

    public void push_prowler_back()
    {
        steps[positions.prowler_step_index].play_pushback();
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_PROWLER_MOVES);
        positions.push_prowler_back();

        if (positions.prowler_is_on_ladder)
        {
            steps[positions.prowler_step_index].show_red();
            hop_with_prowler();
        }
        else
        {
            // Pushed off the first rung, the prowler has no rung to hop to, so the name and the
            // room, which hop_with_prowler sees to otherwise, are updated here.
            UTILITIES.hide_object(prowler_runner);
            show_prowler_name();
            make_room_for_runners(at_once: false);
        }
    }

    void stand_with_prowler()
    {
        if (positions.prowler_is_on_ladder)
            prowler_runner.stand_on(steps[positions.prowler_step_index].Node);

        show_prowler_name();
    }

    void hop_with_prowler()
    {
        prowler_runner.hop_to(steps[positions.prowler_step_index].Node, is_last: positions.contestant_is_caught);
        show_prowler_name();
        make_room_for_runners(at_once: false);
    }

    void show_position(LADDER_STEP step, int index)
    {
        // The order of the cases matters: the prowler's rung comes first, so that of a caught
        // contestant shows red. With the prowler on 1 and the contestant on 4, rung 0 is dark red,
        // 1 red, 2 and 3 light, 4 current and the rest dark.
        if (index == positions.prowler_step_index)
            step.show_red();
        else if (index < positions.prowler_step_index || index == GLOBAL.FIRST_INDEX)
            step.show_dark_red();
        else if (index < positions.contestant_step_index)
            step.show_light();
        else if (index == positions.contestant_step_index)
            step.show_current_immediate();
        else
            step.show_dark();
    }

    /// <summary>
    /// Two entries are passed even while the prowler is off the ladder, so the extra room is the
    /// lesser of 0.5 and 0.9 / 2, and a rung in use has a share of 1.45 against 1.
    /// </summary>
    void make_room_for_runners(bool at_once) => layout.make_room([positions.contestant_step_index, positions.prowler_step_index], at_once);

    void show_prowler_name() => UTILITIES.set_object_visible(prowler_name, positions.prowler_step_index != GLOBAL.FIRST_INDEX);
}
