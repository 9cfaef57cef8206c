namespace Kelvo.Game;

public delegate void INDIVIDUAL_PROWLE_HIDDEN_DELEGATE();

/// <summary>
/// The questions of a head-to-head. The player and an opponent answer the same one, each in secret. Whoever was right moves on
/// the ladder: the player before the opponent's answer is known, so the screen goes and comes back within a question.
/// </summary>
public partial class INDIVIDUAL_PROWLE : GAMEPLAY_QUESTIONS_SCREEN
{
    const int FIRST_QUESTION_DIFFICULTY = 1;

    public VS_MODE_PLAYER player = null!;
    public PROWLER prowler = null!;
    public DUEL_STAGE stage = null!;

    /// <summary>The screen has gone, and the ladder can be seen.</summary>
    public static readonly SIGNAL<INDIVIDUAL_PROWLE_HIDDEN_DELEGATE> individual_prowle_hidden_delegate = new();

    FINISHED_STATE finished_state = FINISHED_STATE.INVALID;

    /// <summary>Who moves on the ladder now.</summary>
    public enum FINISHED_STATE
    {
        PLAYER_MOVES,
        PROWLER_MOVES,
        INVALID,
    }

    /// <summary>Nobody hurries through the one question of a shootout.</summary>
    public static bool fast_mode_enabled => F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled && !GAMEPLAY_DATA.get().is_shootout;

    /// <summary>A new player has easy questions and an opponent with all the time in the world.</summary>
    public static bool playing_first_game => !GAMEPLAY_DATA.get().is_shootout && !KELVO_SAVE_MANAGER.get().has_played_minimum_individual_prowles(1);

    public override GAMEPLAY_SCENE.GAMEPLAY_STATE get_gameplay_state() => GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE;

    public FINISHED_STATE get_finished_state() => finished_state;

    public void init_prowler() => prowler.set_id(GAMEPLAY_DATA.get().current_prowler_id);

    /// <summary>The player has taken an offer, which decides how hard the questions are.</summary>
    public void set_offer_type(INDIVIDUAL_PROWLE_OFFER_TYPE offer_type)
    {
        DIFFICULTY_ADJUSTER.adjust_individual_prowle(offer_type);
        prowler.reset_question_difficulty_sequence();
    }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (clockwork.current_state != STATE.APPEARING)
            return;

        if (finished_state == FINISHED_STATE.PLAYER_MOVES)
        {
            look_for_prowlers_answer(pace.before_prowlers_answer_after_ladder);
            return;
        }

        set_next_question(use_prowler_category: GAMEPLAY_DATA.get().is_shootout);
        clockwork.set_state(question_number == 0 ? STATE.SHOWING_PLAYERS : STATE.SHOWING_QUESTION);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        set_up_clockwork();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (PARENT_SCENE.is_loading)
            return;

        init_speech(remove_commas: false);
        background?.play_anim(BG.ANIMATION.PROWLER_INGAME);
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: false);
        prowler.set_default_texture();
        player.set_default_texture();
        too_late_box.disappear_immediately();
        player.player_name_box!.set_label(GAMEPLAY_DATA.get().current_player_name);

        if (question_number > 0)
            player.show_player_name_box(immediately: true);

        if (finished_state == FINISHED_STATE.PLAYER_MOVES)
            player_answer_button?.mark_player(player.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.HAPPY));
    }

    protected override void OnDisabled()
    {
        if (!PARENT_SCENE.is_loading)
            individual_prowle_hidden_delegate.raise?.Invoke();

        base.OnDisabled();
    }

    protected override void update_body()
    {
        update_prowlers_reading();
        clockwork.step();
    }

    protected override void set_next_question(bool use_prowler_category)
    {
        var difficulty = prowler.get_individual_prowle_question_difficulty(GAMEPLAY_DATA.get().current_offer_type);
        var questions = KELVO_QUESTION_MANAGER.get();
        questions.next_question_difficulty_level = playing_first_game ? FIRST_QUESTION_DIFFICULTY : difficulty;

        if (use_prowler_category)
            questions.set_category_to_use(GAMEPLAY_DATA.get().prowler_category);

        base.set_next_question(use_prowler_category);
        finished_state = FINISHED_STATE.INVALID;
        prowler.set_new_question(current_question);
        decide_prowlers_time();
    }

    // Once for each question: its answers are shown again when the ladder has gone.
    protected override void question_finished()
    {
        if (clockwork.current_state != STATE.WAITING_FOR_NEXT_QUESTION)
            return;

        reset_question_flags();
        set_next_question(use_prowler_category: GAMEPLAY_DATA.get().is_shootout);
        clockwork.set_state(STATE.SHOWING_QUESTION);
    }
}
