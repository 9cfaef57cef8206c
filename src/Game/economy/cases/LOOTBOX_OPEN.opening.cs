using System.Collections;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>
/// From the press to the last reward. The service draws the rewards; the rarer one is, the later it comes out, so that the best
/// is the last.
/// </remarks>
public partial class LOOTBOX_OPEN
{
    const string STARTER_MARK = "starter";
    const string WAITING_ANIM = "Waiting";
    const string HIDDEN_ANIM = "Hidden";
    const string COLLECTED_ANIM = "Collected";

    /// <summary>So long the player at least wonders what is inside.</summary>
    const int MILLISECONDS_BEFORE_OPENING = 400;
    const float SECONDS_BETWEEN_EQUALS = 0.15f;
    const float SECONDS_BEFORE_COLLECT = 0.14f;

    /// <summary>Before a popup covers the rewards the player wants to see them.</summary>
    const float SECONDS_BEFORE_CONVERSION = 1.2f;

    /// <summary>One for each reward of a case.</summary>
    public DESCRIBE[] reward_descriptions = [];

    /// <summary>The same tiles. Each has a state for each rarity.</summary>
    public Animator[] reward_animators = [];

    /// <summary>The light around the case, with the same states: it fits the best reward. It also takes the rewards away.</summary>
    public Animator light_animator = null!;

    LOOTBOX_RESPONSE reply = new();

    /// <summary>The counters would tell what is inside. They wait until the player has collected it, or has gone.</summary>
    HELD_REWARDS? held_rewards;

    public CallList on_lootbox_opened { get; } = new();

    async Task get_rewards(CASE_TO_OPEN opened_case)
    {
        state = STATES.GETTING_REWARDS;
        UTILITIES.hide_object(buy_button_visibility);
        UTILITIES.play_anim(case_animator, WAITING_ANIM);
        await World.Clock.Delay(MILLISECONDS_BEFORE_OPENING);
        wait_for_inventory();

        try
        {
            reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().open_lootbox, opened_case, nameof(KelvoMicroserviceClient.open_lootbox));
        }
        catch
        {
            offer_case_again();
            throw;
        }

        if (reply.rewards.Length == 0 || Array.Exists(reply.rewards, reward => reward.is_empty))
        {
            GLOBAL.DEBUG_ERROR($"{opened_case.content_id} could not be opened");
            offer_case_again();
            return;
        }

        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY4_GET_LUCKY).increment_progress();
        report_opening(opened_case);

        // The shop has offers for those who have begun.
        if (opened_case.content_id.Contains(STARTER_MARK, StringComparison.Ordinal))
            STORE_MANAGER.reload_content();

        await setup_rewards();
        StartRoutine(reveal());
    }

    void offer_case_again()
    {
        held_rewards?.Dispose();
        stop_waiting_for_inventory();
        case_to_open = null;
        show_confirm();
    }

    async Task setup_rewards()
    {
        foreach (var (tile, reward) in reward_descriptions.Zip(reply.rewards))
            tile.setup(await find_content(reward), amount: reward.amount);
    }

    static async Task<IDESCRIBABLE_CONTENT?> find_content(REWARD reward)
    {
        var content = await BACKEND.api.Content.Get(reward.is_reward_currency ? reward.currency_reward.Id : reward.item_reward.Id);

        if (content is RED_STAR_CONTENT red_star)
            red_star.value = (int)reward.amount;

        return content as IDESCRIBABLE_CONTENT;
    }

    IEnumerator reveal()
    {
        state = STATES.ANIMATE_OPENING;
        on_lootbox_opened.Raise();

        var rarities = reply.rewards.Select(reward => reward.rarity).ToArray();
        UTILITIES.play_anim(light_animator, rarities.Max().ToString());

        for (var turn = 0; turn < rarities.Length; turn++)
        {
            foreach (var (animator, rarity) in get_tiles_of_turn(rarities, turn))
                UTILITIES.play_anim(animator, rarity.ToString());

            yield return new WaitSeconds(SECONDS_BETWEEN_EQUALS);
        }

        while (Array.Exists(reward_animators, animator => !animator.Current().HasEnded))
            yield return null;

        yield return new WaitSeconds(has_conversion ? SECONDS_BEFORE_CONVERSION : SECONDS_BEFORE_COLLECT);
        UTILITIES.show_object(collect_button);
    }

    /// <summary>Of each rarity one.</summary>
    IEnumerable<(Animator, RARITY)> get_tiles_of_turn(RARITY[] rarities, int turn) =>
        reward_animators.Zip(rarities).Where((tile, index) => rarities[..index].Count(rarity => rarity == tile.Second) == turn);

    void reset_rewards()
    {
        foreach (var tile in reward_descriptions)
            tile.reset(about_to_setup: false);

        foreach (var animator in reward_animators.Append(light_animator))
            UTILITIES.play_anim(animator, HIDDEN_ANIM);
    }
}
