using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Celebrates a new level and shows what it has brought. The wallet has it already.</summary>
public class PLAYER_LEVEL_UP_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public Label level_value_label = null!;

    /// <summary>What one reward looks like. It comes with its animation.</summary>
    public Node reward = null!;
    public Node content_parent = null!;

    /// <summary>Who has just been caught is in no mood for a party, and wonders what for.</summary>
    public Node[] won_objects = [];
    public Node[] lost_objects = [];

    /// <summary>Between one reward and the next.</summary>
    public int appear_delay_ms = 150;

    int num_showings;

    /// <summary>What the levels between the two have brought together. Cash is worth more on later stages.</summary>
    public static List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> get_rewards(int old_level, int new_level)
    {
        var scale_factors = Enumerable.Range(old_level, Math.Max(0, new_level - old_level))
            .Select(level => STAGE_DATA.get_stage_cash_scale_factor_from_level(level)).ToList();

        return scale_factors.Count == 0 ? [] : STAGE_DATA.get_player_level_up_rewards().ConvertAll(reward => reward with
        {
            currency_amount = scale_factors.Sum(factor => CURRENCIES.get_reward_amount(reward.currency_reward.Id, reward.currency_amount, factor)),
        });
    }

    /// <summary>From here the player goes on to the map, and walks to the new level.</summary>
    public void show_popup(int new_level, int old_level, bool has_won = true)
    {
        foreach (var obj in won_objects)
            obj.SetActive(has_won);
        foreach (var obj in lost_objects)
            obj.SetActive(!has_won);

        World.MainThread.Forget(show_popup_async(new_level, old_level));
    }

    async Task show_popup_async(int new_level, int old_level)
    {
        var showing = ++num_showings;
        var rewards = await resolve(get_rewards(old_level, new_level));

        if (!IsAlive || showing != num_showings)
            return;

        UTILITIES.set_write_only_text(level_value_label, new_level);
        content_parent.destroy_children();
        var items = rewards.ConvertAll(make_item);

        show_popup_with_callback(() => MAP.show_map(show_level_up_sequence: true));
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.PLAYER_LEVEL_UP_STING, SOUND_STYLE.MUSIC_ID.POST_TITLES_BED);
        log_level_up(new_level, rewards);

        for (var i = 0; i < items.Count; i++)
        {
            await World.Clock.Delay(appear_delay_ms);

            // The player may have gone on, or reached another level.
            if (!is_popup_active || showing != num_showings)
                return;

            items[i].Get<Animator>()?.Play(SHOW_ANIM_NAME);
            play_reward_sfx(rewards[i].currency.Id);
        }
    }

    // What the catalogue doesn't know is left out; the level is worth showing without it.
    static async Task<List<REWARD>> resolve(List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> level_up_rewards)
    {
        var rewards = new List<REWARD>();

        foreach (var level_up_reward in level_up_rewards)
        {
            try
            {
                rewards.Add(new REWARD(await BACKEND.api.Content.Get(level_up_reward.currency_reward.Id), level_up_reward.currency_amount));
            }
            catch (BackendException error)
            {
                GLOBAL.DEBUG_ERROR($"A level-up shows no {level_up_reward.currency_reward}: {error.Message}");
            }
        }

        return rewards;
    }

    static void play_reward_sfx(string currency_id) => SOUND_MANAGER.get().play_sfx(
        currency_id.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal) ? SOUND_STYLE.SFX_ID.REWARD_CASE_COIN : SOUND_STYLE.SFX_ID.REWARD_CASH);

    static void log_level_up(int new_level, List<REWARD> rewards)
    {
        F2P_ANALYTICS_MANAGER.log_event("playerLevelUp", new()
        {
            ["playerLevel"] = new_level,
            ["cashReward"] = get_amount_of(CURRENCIES.CASH_ID),
            ["goldReward"] = get_amount_of(CURRENCIES.GOLD_ID),
            ["premiumCaseCoinsReward"] = get_amount_of(CURRENCIES.PREMIUM_CASE_ID),
            ["playerLeague"] = F2P_SAVE_MANAGER.get().user_data.tier,
        });

        long get_amount_of(string currency_id) => rewards.Where(reward => reward.currency.Id == currency_id).Sum(reward => reward.amount);
    }

    Node make_item(REWARD reward_to_show)
    {
        var item = UTILITIES.create_instance(reward, content_parent);

        var describe = item.GetBelow<DESCRIBE_TYPED>()!;
        describe.dont_double_scale_cash();
        describe.setup(reward_to_show.currency as IDESCRIBABLE_CONTENT, amount: reward_to_show.amount);
        return item;
    }

    sealed record REWARD(ContentObject currency, long amount);
}
