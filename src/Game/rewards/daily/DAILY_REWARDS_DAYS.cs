using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE.CALENDAR;

namespace Kelvo.Game;

/// <summary>The days of a calendar, one below the other.</summary>
public class DAILY_REWARDS_DAYS(Node contents, DAILY_REWARDS_DAY day_prefab)
{
    /// <param name="num_collected">They look taken.</param>
    /// <param name="highlight_next">The one after them can be collected now.</param>
    public void show_days(IReadOnlyList<DAY> days, int num_collected, bool highlight_next, int today_index)
    {
        clear_days();

        for (var i = 0; i < days.Count; i++)
        {
            var tile = UTILITIES.create_instance(day_prefab, contents);
            tile.setup(days[i], i + 1, is_today: i == today_index);

            if (i < num_collected)
                tile.show_as_claimed();
            else if (i == num_collected && highlight_next)
                tile.show_as_highlighted();
        }

        contents.Get<DYNAMIC_LAYOUT_GROUP>()!.force_update();
    }

    public void clear_days() => contents.destroy_children();

    public Task play_collect_anim(int day_index) =>
        contents.Children.ElementAtOrDefault(day_index)?.Get<DAILY_REWARDS_DAY>()?.play_collect_anim_async() ?? Task.CompletedTask;
}
