using static Kelvo.Game.CALL_FAILURE;

namespace Kelvo.Game;

/// <summary>
/// Has the cloud service pay for a goal. The call is written down before it leaves: if the end of the program comes between the
/// payment and the saved document, the next start repeats it. It is the same call each time, so it is paid once.
/// </summary>
public static class REWARD_CLAIM
{
    const string FILE_NAME = "reward_claim";

    /// <summary>The last claim. It has been dealt with as soon as the goal's level has risen.</summary>
    public class KEPT
    {
        public long user_id;
        public int achievement_id;
        public int level;
        public string transaction_guid = "";
    }

    /// <returns>Whether the reward was paid, and the goal has moved on.</returns>
    public static async Task<bool> claim(ACHIEVEMENT achievement)
    {
        // What the service doesn't know of yet doesn't count for it.
        await ROUND_RESULT.send_kept();

        var call = new KEPT
        {
            user_id = BACKEND_MANAGER.get().get_user_id() ?? GLOBAL.INVALID_LONG,
            achievement_id = (int)achievement.id,
            level = achievement.get_level(),
            transaction_guid = Guid.NewGuid().ToString(),
        };
        SAVE_MANAGER.save_body(FILE_NAME, call);
        return await finish(achievement, call, WAY_ON.BACK);
    }

    /// <summary>To be called when the goals are there: they may have been claimed without knowing it.</summary>
    public static async Task finish_kept()
    {
        if (SAVE_MANAGER.load_body<KEPT>(FILE_NAME) is not { } call || call.user_id != BACKEND_MANAGER.get().get_user_id())
            return;

        try
        {
            // Another version of the game may have had other goals.
            if (ACHIEVEMENT_MANAGER.get().get_all_achievements().FirstOrDefault(goal => (int)goal.id == call.achievement_id) is { } achievement
                && achievement.get_level() == call.level
                && achievement.is_ready_to_claim())
                await finish(achievement, call, way_on: null);

            SAVE_MANAGER.delete_file(FILE_NAME);
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"A reward is still to be claimed: {error.Message}");
        }
    }

    static async Task<bool> finish(ACHIEVEMENT achievement, KEPT call, WAY_ON? way_on)
    {
        var claim = new ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(achievement.id.ToString(), achievement.get_reward_content().Id, KELVO_SAVE_MANAGER.get().player_gold);

        // There may be pass tokens in it.
        var reply = await BATTLE_PASS_MANAGER.keep_pass_during(() => RETRY_ENDPOINT.call(
            () => new KelvoMicroserviceClient().energy_claim_reward(claim, call.transaction_guid),
            nameof(KelvoMicroserviceClient.energy_claim_reward),
            way_on: way_on));

        if (!reply.success)
        {
            GLOBAL.DEBUG_ERROR($"The reward of {achievement.id} was refused: {reply.message}");
            achievement.on_reward_refused();
            return false;
        }

        achievement.on_reward_claimed();
        F2P_SAVE_MANAGER.get().save();
        return true;
    }
}
