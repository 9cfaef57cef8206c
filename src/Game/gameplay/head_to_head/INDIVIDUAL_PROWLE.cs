namespace Kelvo.Game;

public delegate void INDIVIDUAL_PROWLE_HIDDEN_DELEGATE();

/// <summary>
/// The questions of a head-to-head. The player and an opponent answer the same one, each in secret. Whoever was right moves on
/// the ladder: the player before the opponent's answer is known, so the screen goes and comes back within a question.
/// </summary>
public partial class INDIVIDUAL_PROWLE : GAMEPLAY_QUESTIONS_SCREEN
{
    public VS_MODE_PLAYER player = null!;
    public PROWLER prowler = null!;
    public DUEL_STAGE stage = null!;
    public LADDER_STRIP strip = null!;

    /// <summary>The screen has gone, and the ladder can be seen.</summary>
    public static readonly SIGNAL<INDIVIDUAL_PROWLE_HIDDEN_DELEGATE> individual_prowle_hidden_delegate = new();

    const float SECONDS_BEFORE_CARD = 0.1f;

    PROWLER_THINKING thinking = null!;
    CLOCKWORK<STATE> clockwork = null!;
    FINISHED_STATE finished_state = FINISHED_STATE.INVALID;

    public enum STATE
    {
        APPEARING,
        SHOWING_PLAYERS,
        SHOWING_QUESTION,
        WAITING_FOR_QUESTION_APPEARED,
        SHOWING_ANSWERS,
        WAITING_FOR_ANSWERS,
        HIDING_ANSWERED_BOXES,
        WAIT_BEFORE_ANNOUNCING_ANSWER,
        REVEALING_ANSWERS,
        REVEALING_PROWLER_ANSWER,
        HIDING_QUESTION,
        WAITING_FOR_NEXT_QUESTION,
        FINISHED,
        MAKING_A_PAUSE,
    }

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

    static PROWLE_PACE pace => PROWLE_PACE.current;

    public override GAMEPLAY_SCENE.GAMEPLAY_STATE get_gameplay_state() => GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE;

    public FINISHED_STATE get_finished_state() => finished_state;

    public void init_prowler()
    {
        prowler.set_id(GAMEPLAY_DATA.get().current_prowler_id);
        strip.prowler.show(prowler.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE), prowler.get_light());
    }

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
        clockwork.set_state(STATE.SHOWING_PLAYERS);
    }

    // The next card drops while the ladder still leaves, so that there is always something to look at.
    void ask_next_question()
    {
        set_next_question(use_prowler_category: GAMEPLAY_DATA.get().is_shootout);
        clockwork.set_state(STATE.WAITING_FOR_QUESTION_APPEARED);
        show_new_question();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        thinking = new PROWLER_THINKING(prowler);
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
        else if (question_number > 0)
            CallLater(ask_next_question, SECONDS_BEFORE_CARD);
    }

    protected override void OnDisabled()
    {
        if (!PARENT_SCENE.is_loading)
            individual_prowle_hidden_delegate.raise?.Invoke();

        base.OnDisabled();
    }

    protected override void update_body()
    {
        thinking.read_on();
        clockwork.step();
    }

    void set_up_clockwork() =>
        clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE)
            .on(STATE.SHOWING_PLAYERS, show_players)
            .on(STATE.SHOWING_QUESTION, show_new_question, then: STATE.WAITING_FOR_QUESTION_APPEARED)
            .on(STATE.SHOWING_ANSWERS, show_answers, then: STATE.WAITING_FOR_ANSWERS)
            .on(STATE.WAITING_FOR_ANSWERS, wait_for_answers)
            .on(STATE.HIDING_ANSWERED_BOXES, hide_answered_boxes)
            .on(STATE.WAIT_BEFORE_ANNOUNCING_ANSWER, hold_breath, then: STATE.REVEALING_ANSWERS, after: DELAY_BEFORE_REVEALING_ANSWERS)
            .on(STATE.REVEALING_ANSWERS, reveal_players_answer)
            .on(STATE.REVEALING_PROWLER_ANSWER, reveal_prowlers_answer)
            .on(STATE.HIDING_QUESTION, hide_question, then: STATE.WAITING_FOR_NEXT_QUESTION)
            .on(STATE.FINISHED, hand_over_to_ladder);

    void hand_over_to_ladder()
    {
        if (finished_state == FINISHED_STATE.PLAYER_MOVES)
            gameplay_question_answers_group.save_current_question_state();

        clockwork.set_state(STATE.APPEARING);
        post_finished_event();
    }
}
