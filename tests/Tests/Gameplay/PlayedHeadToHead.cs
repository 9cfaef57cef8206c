/*
 * Plays the head-to-head scene for tests. The base class loads the scene, steps the world and
 * answers questions, while this class gives access to the ladder, the offer and the gold. A test
 * calls StartOn to take a rung and then AnswerUntil to play on until its condition holds.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;

namespace Kelvo.Tests.Gameplay;

sealed class PlayedHeadToHead : PlayedRound<INDIVIDUAL_PROWLE_SCENE>
{
    /// <param name="isFirst">The player has never played one before.</param>
    public PlayedHeadToHead(bool isFirst = false)
        : base(SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE, scene => scene.finished_loading(), isNewPlayer: false, speakers: null)
    {
        // One recorded win makes the player no newcomer, and it is added while the scene has not
        // decided anything yet.
        if (!isFirst)
            F2P_SAVE_MANAGER.get().user_data.get_individual_prowle_game_results_data(INDIVIDUAL_PROWLE_OFFER_TYPE.LOW).add_game_result(true);

        Ladder = Controller!.ladder.obj;
        Offer = Controller.buy_powerup_popup.obj;
    }

    public LADDER Ladder { get; }

    /// <summary>Of a push-back.</summary>
    public BUY_POWERUP_POPUP Offer { get; }

    public override GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Controller!.individual_prowle.obj.gameplay_question_answers_group;

    public Node Skip => Controller!.skip_button!;

    public long Gold => KELVO_SAVE_MANAGER.get().player_gold;

    public void StartOn(int rung)
    {
        WaitUntil(() => Ladder.ladder_steps[rung].interactable);
        Click(Ladder.ladder_steps[rung].Node);
    }

    /// <summary>Answers all questions in the same way until something is so.</summary>
    public void AnswerUntil(Func<bool> condition, bool isRight) => WaitUntil(() =>
    {
        // Runs before each frame, so an answer is touched only when the question screen takes
        // input.
        if (Controller is { screen: INDIVIDUAL_PROWLE_SCENE.SCREEN.INDIVIDUAL_PROWLE } scene && scene.interaction_is_enabled() && CanAnswer)
            Touch(Answer(isRight).Node);
        return condition();
    });
}
