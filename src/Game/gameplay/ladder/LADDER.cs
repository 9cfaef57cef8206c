using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>
/// The ladder of a head-to-head: the prowler comes down from its top, and the player wants to get home below it. When it is
/// seen for the first time, the player chooses where to start; each further time one of the two moves by a rung. A shootout
/// begins on its last rungs.
/// </summary>
public partial class LADDER : GAMEPLAY_SCREEN
{
    public const int HIGH_OFFER_LADDER_STEP_INDEX = 1;
    public const int INITIAL_OFFER_LADDER_STEP_INDEX = 2;
    public const int LOW_OFFER_LADDER_STEP_INDEX = 3;
    public const int OQS_PROWLER_LADDER_STEP_INDEX = 5;
    public const int OQS_OFFER_LADDER_STEP_INDEX = 6;

    public LADDER_BOARD board = null!;
    public LADDER_SO ladder_so = null!;
    public Animator animator = null!;

    /// <summary>Of the whole round: it stays where it is while ladder and questions take turns.</summary>
    public Button? skip_button;

    /// <summary>It looks on over the upper end.</summary>
    public PROWLER prowler = null!;
    public Node prowler_place = null!;

    /// <summary>The same one, as it runs after the player.</summary>
    public PROWLER prowler_on_step = null!;
    public VS_MODE_PLAYER player = null!;

    INDIVIDUAL_PROWLE? individual_prowle;
    bool is_moving_contestant;
    bool is_skipping;

    /// <summary>The player has not started yet.</summary>
    public bool new_ladder { get; private set; } = true;

    /// <summary>It is a shootout: one question decides.</summary>
    public bool oqs_game { get; private set; }

    /// <summary>The player knew the answer to the last question.</summary>
    public bool player_answer { get; private set; }

    public static bool fast_mode => INDIVIDUAL_PROWLE.fast_mode_enabled;

    public LADDER_STEP[] ladder_steps => board.steps;

    LADDER_POSITIONS positions => board.positions;

    /// <summary>To be called before the ladder is seen for the first time.</summary>
    public void set_oqs_game() => oqs_game = true;

    /// <summary>What the amounts on the rungs are.</summary>
    public void set_reward_currency(ContentRef<CurrencyContent> currency)
    {
        foreach (var step in ladder_steps)
            step.set_reward_prefix(currency);
    }

    public void set_individual_prowle(INDIVIDUAL_PROWLE screen) => individual_prowle = screen;

    /// <summary>Says who moves when the ladder is seen again.</summary>
    /// <param name="new_is_skipping">The player is waiting for the next question.</param>
    public void init_ladder(bool new_is_moving_contestant, bool new_is_skipping) =>
        (is_moving_contestant, is_skipping) = (new_is_moving_contestant, new_is_skipping);

    /// <summary>The player has started, and the first question comes.</summary>
    public void set_new_ladder_completed() => new_ladder = false;

    public void set_answer_response(bool is_right) => player_answer = is_right;

    public bool contestant_has_won() => positions.contestant_is_home || cheat_force_contestant_won.value;

    public bool prowler_has_won() => positions.contestant_is_caught;

    public bool contestant_is_about_to_win() => get_contestant_num_steps_away_from_home() == 0;

    public bool prowler_is_about_to_win() => get_num_steps_between_prowler_and_contestant() == 1;

    /// <summary>How many right answers the player needs before the last one.</summary>
    public int get_contestant_num_steps_away_from_home() => ladder_steps.Length - 1 - positions.contestant_step_index;

    public int get_num_steps_between_prowler_and_contestant() =>
        positions.prowler_is_on_ladder ? positions.contestant_step_index - positions.prowler_step_index : GLOBAL.MAX_INT;

    public override void enable_all_interaction()
    {
        if (!IsActiveAndEnabled)
            return;

        base.enable_all_interaction();

        if (!new_ladder)
            clockwork.make_a_pause(is_moving_contestant ? STATE.MOVING_CONTESTANT : STATE.MOVING_PROWLER, is_skipping ? 0 : DELAY_BEFORE_UPDATING_LADDER_POSITIONS);
        else if (clockwork.current_state == STATE.APPEARING)
            start();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        cheat_force_contestant_won.value = false;
        set_up_clockwork();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        enable_offer_buttons(false);
        LADDER_STEP.ladder_step_offer_selected.listen(this, offer_selected);
        INDIVIDUAL_PROWLE.individual_prowle_hidden_delegate.listen(this, () => show_skip_button(!is_skipping));

        if (PARENT_SCENE.is_loading)
            return;

        show_first_arrow();

        if (new_ladder)
            show_opponents();
        else
            come_back();
    }

    // Nothing is missed behind the pause menu, and nobody can look up an answer here.
    protected override void update_body()
    {
        if (!is_paused)
            clockwork.step();
    }

    void show_opponents()
    {
        board.make_room_for_offers();
        var prowler_id = GAMEPLAY_DATA.get().current_prowler_id;
        prowler.set_id(prowler_id);
        prowler_on_step.set_id(prowler_id);
        board.prowler_name.Text = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).nickname.ToUpperInvariant();
    }

    void come_back()
    {
        board.show_positions();
        prowler_place.Placement.Scale = individual_prowle!.stage.prowler_root.Placement.Scale;

        foreach (var face in new PLAYER[] { prowler, prowler_on_step, player })
            face.set_default_texture();

        player.set_worried(prowler_is_about_to_win());
    }

    void show_skip_button(bool visible) => skip_button?.Node.SetActive(visible);
}
