using Kelvo.Engine.Animation;
using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>The questions lie over the ladder, which is there before they have faded out.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    const string ARRIVE_ANIM = "Arrive";
    const string LEAVE_ANIM = "Leave";
    const string IN_HIGH_WINDOW = "InHighWindow";

    /// <summary>Where a window is only so much higher, nobody sees that the opponent stands elsewhere on the ladder.</summary>
    const float UNSEEN_HEIGHT = 8;

    SCREEN cross_fade_next = SCREEN.INVALID;

    public override void move_to_next_screen()
    {
        if (screen == SCREEN.PROWLER_SELECT)
            prowler_chosen();
        else if (screen == SCREEN.INDIVIDUAL_PROWLE)
            move_on_ladder();
        else if (ladder.obj.contestant_has_won() || ladder.obj.prowler_has_won())
            end_round();
        else
            ask_question();
    }

    public override BASE_SCREEN? get_next_screen() => get_screen(cross_fade_next);

    protected override bool should_crossfade_screen(BASE_SCREEN screen) => screen != ladder.obj;

    protected override void cross_fade_finished()
    {
        hide_current_screen();
        screen = cross_fade_next;
        get_prowler_on(screen).set_idle_action(instantly: false);
        keep_skip_in_reach(is_between_screens: false);

        // Questions go on behind the pause menu, but the pause doesn't end with them.
        if (pause_menu.obj.is_active)
            (get_current_screen() as GAMEPLAY_SCREEN)?.pause_game();

        enable_all_interaction();
    }

    void ask_question()
    {
        if (ladder.obj.new_ladder)
        {
            ladder.obj.set_new_ladder_completed();
            individual_prowle.obj.init_prowler();
        }

        SOUND_MANAGER.get().queue_next_music(SOUND_STYLE.MUSIC_ID.INDIVIDUAL_PROWLE_BED);
        var steps_home = ladder.obj.get_contestant_num_steps_away_from_home() + 1;

        // An opponent who has not come yet needs one more to get onto the ladder.
        var steps_to_player = Math.Min(ladder.obj.get_num_steps_between_prowler_and_contestant(), ladder.obj.ladder_steps.Length + 1 - steps_home);
        individual_prowle.obj.set_distances(steps_to_player, steps_home);
        individual_prowle.obj.strip.show(ladder.obj.board.positions, ladder.obj.board.contestant_step.label.Text);
        cross_fade_to(SCREEN.INDIVIDUAL_PROWLE);
    }

    void move_on_ladder()
    {
        ladder.obj.init_ladder(individual_prowle.obj.get_finished_state() == INDIVIDUAL_PROWLE.FINISHED_STATE.PLAYER_MOVES, individual_prowle.obj.is_skipping);
        ladder.obj.set_answer_response(individual_prowle.obj.player_was_right);
        background.obj.set_house_light(1);
        cross_fade_to(SCREEN.LADDER);
    }

    PROWLER get_prowler_on(SCREEN of_screen) => of_screen == SCREEN.LADDER ? ladder.obj.prowler : individual_prowle.obj.prowler;

    void cross_fade_to(SCREEN next)
    {
        cross_fade_next = next;
        set_cross_fade_next_screen(get_next_screen());
        cross_fade();

        // Both are seen meanwhile, in the same place.
        get_prowler_on(next).look_like(get_prowler_on(screen));
        keep_skip_in_reach(is_between_screens: true);
        play(get_current_screen(), LEAVE_ANIM);
        play(get_next_screen(), ARRIVE_ANIM);

        void play(BASE_SCREEN? screen, string anim) =>
            UTILITIES.play_anim(screen!.Node.Get<Animator>()!, World.Screen.Canvas.Y > Screen.CanvasHeight + UNSEEN_HEIGHT ? anim + IN_HIGH_WINDOW : anim);
    }
}
