/*
 * Fills the tile of one day and plays its animations. setup comes first, since it plays the look
 * of the rarity; a claimed or highlighted look is played afterwards on the same animator.
 * Collecting returns a task that ends when the animation calls back or the tile is destroyed, so
 * whoever awaits it is not left hanging.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE.CALENDAR;

namespace Kelvo.Game;

/// <summary>What one day of a calendar gives.</summary>
public class DAILY_REWARDS_DAY : Component
{
    public Label day_label = null!;

    /// <summary>{0}: which day it is.</summary>
    public LocalisedText day_ls = null!;
    public LocalisedText today_ls = null!;
    public DESCRIBE describe = null!;

    public Animator claimed_animator = null!;
    public string claimed_anim = "Inactive";
    public string collect_anim = "Collect";
    public string highlight_anim = "Highlight";
    public string common_anim = "Normal";
    public string rare_anim = "Rare";
    public string epic_anim = "Epic";

    /// <summary>
    /// Set only while a collect animation is awaited.
    /// </summary>
    TaskCompletionSource? collect_anim_task_completion_source;

    public void setup(DAY day, int day_number, bool is_today)
    {
        // A stage that was reached since changes nothing about it.
        if (day.paid_cash_scale_factor is { } factor)
            describe.set_custom_cash_scale_factor(factor);

        // The start of the id decides the kind of content: "items.prowlers.Grindel" is looked up
        // as an item, and whatever doesn't start with "items" as a currency.
        if (day.reward.StartsWith("items", StringComparison.Ordinal))
            describe.setup_with_ref(new ContentRef<ItemContent>(day.reward), amount: day.quantity);
        else
            describe.setup_with_ref(new ContentRef<CurrencyContent>(day.reward), amount: day.quantity);

        show_rarity(day.rarity);
        // day_number counts from 1 and is shown only on other days; today has its own text.
        day_label.Text = is_today ? $"{today_ls}" : string.Format($"{day_ls}", day_number);
    }

    public void show_rarity(DAY.RARITY rarity) => UTILITIES.play_anim(claimed_animator, rarity switch
    {
        DAY.RARITY.COMMON => common_anim,
        DAY.RARITY.RARE => rare_anim,
        DAY.RARITY.EPIC => epic_anim,
        _ => BASE_UTILITIES.UNHANDLED(rarity, common_anim),
    });

    public void show_as_claimed() => UTILITIES.play_anim(claimed_animator, claimed_anim);

    public void show_as_highlighted() => UTILITIES.play_anim(claimed_animator, highlight_anim);

    /// <summary>Ends when the player has seen where the reward goes.</summary>
    public Task play_collect_anim_async()
    {
        // Made before the animation starts, so that its end finds something to complete.
        collect_anim_task_completion_source = new();
        REWARD_SLOT.reward_claimed.raise?.Invoke(describe);
        UTILITIES.play_anim(claimed_animator, collect_anim);
        return collect_anim_task_completion_source.Task;
    }

    [CalledByAnimation]
    public void on_collect_anim_finished()
    {
        // May come twice, from the animation and then from OnDestroyed; the second time there is
        // no source left and nothing happens.
        collect_anim_task_completion_source?.TrySetResult();
        collect_anim_task_completion_source = null;
    }

    // Nobody is to wait for what is no longer there.
    protected override void OnDestroyed() => on_collect_anim_finished();
}
