using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How long something is still sold. What is sold for ever has none.</summary>
public class OFFER_COUNTDOWN : Component
{
    public Label time_left_label = null!;

    SHOP_LISTING? listing;
    long last_seconds_remaining;

    public static bool is_limited(SHOP_LISTING listing) =>
        listing.listing is { active_period: not null } or { active_duration_seconds: not null } or { schedule.Count: > 0 };

    public void setup(SHOP_LISTING new_listing)
    {
        listing = new_listing;
        last_seconds_remaining = GLOBAL.INVALID_INT;
        UTILITIES.set_object_visible(this, is_limited(new_listing));
        show_time_left();
    }

    protected override void OnStep() => show_time_left();

    void show_time_left()
    {
        if (listing == null || !is_limited(listing))
            return;

        // Rounded up, for the store still sells it in the last second.
        var seconds = (long)Math.Ceiling(Math.Max(0, (listing.player_listing_view.EndTime - World.Clock.UtcNow.UtcDateTime).TotalSeconds));

        if (seconds == last_seconds_remaining)
            return;

        last_seconds_remaining = seconds;
        time_left_label.Text = UTILITIES.get_friendly_time_left_label(seconds);

        if (seconds == 0)
            STORE_MANAGER.reload_content();
    }
}
