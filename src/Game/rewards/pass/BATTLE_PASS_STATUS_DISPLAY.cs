/*
 * Shows level, progress within the level, claimable rewards and the season's prowler for a token
 * total. A change of the pass either jumps to the new total or starts a count that OnStep carries
 * on frame by frame; both end in update_bar, which alone writes the labels and bar. It also stores
 * the total on display, and that is where the next count begins and what a new total is compared
 * with.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How far the player is in the season. New tokens can be seen arriving.</summary>
public class BATTLE_PASS_STATUS_DISPLAY : Component
{
    public Label level_label = null!;
    public PROGRESS_BAR progress_bar = null!;
    public Image? prowler_image;
    public Image? light;
    public PROWLER_CONTENT_SO prowler_content_so = null!;

    /// <summary>Names the season after its prowler.</summary>
    public Label? season_label;
    public LocalisedText? season_ls;
    public LocalisedText pass_maxed_bar_override_ls = null!;

    /// <summary>Counts up instead of jumping.</summary>
    public bool animate_bar;
    public float animation_tokens_per_second = 200;
    public INDICATOR? indicator;
    public Animator? progress_bar_glow_animator;
    public string glow_on_trigger = "Glow";
    public string glow_off_trigger = "NoGlow";

    long old_total_token_count;
    long new_total_token_count;
    long current_total_token_count;
    float animation_time;
    float animation_duration;
    /// <summary>
    /// True from enabling until the first change is handled, so that tokens gained while this was
    /// not on screen are shown at once and not counted up.
    /// </summary>
    bool showing_first_time;
    bool animating;

    static BATTLE_PASS_MANAGER pass => BATTLE_PASS_MANAGER.get();

    public bool is_animating_bar() => animating;

    /// <summary>
    /// Level, bar and indicator are all worked out from the given total, not from the manager's
    /// current one, which lets the count pass through totals in between.
    /// </summary>
    public void update_bar(long total_token_count)
    {
        level_label.Text = UTILITIES.to_string(pass.get_level(total_token_count));
        progress_bar.set_bar_level(
            pass.get_token_count_for_current_level(total_token_count),
            pass.get_next_level_token_target(total_token_count),
            pass.is_maxed(total_token_count) ? $"{pass_maxed_bar_override_ls}" : "");
        indicator?.setup(pass.get_num_claimable_rewards(total_token_count));
        current_total_token_count = total_token_count;
    }

    public void update_prowler_image()
    {
        // An unknown prowler leaves pictures and season name as they were.
        if (prowler_content_so.find(pass.get_prowler_id()) is not { } look)
            return;

        prowler_image?.Picture = look.prowle_collection_big_sprite;
        light?.Picture = look.light;
        season_label?.Text = string.Format($"{season_ls}", PROWLER_CONTENT_MANAGER.get().get_prowler_content(pass.get_prowler_id())?.nickname);
    }

    public void stop_animation()
    {
        animating = false;
        progress_bar_glow_animator?.SetTrigger(glow_off_trigger);
    }

    protected override void OnEnabled()
    {
        showing_first_time = true;

        if (BATTLE_PASS_MANAGER.inited)
            BATTLE_PASS_MANAGER.battle_pass_changed_event.listen(this, on_battle_pass_changed);
    }

    protected override void OnStep()
    {
        if (!animating)
            return;

        animation_time += World.Clock.FrameSeconds;
        // Capped at 1 so that a long last frame can't carry the count past the new total.
        var share = Math.Min(1, animation_time / animation_duration);
        // Has to be read before update_bar, which overwrites current_total_token_count. Going from
        // level 2 to 4 in one frame plays the sound once.
        var level_before = pass.get_level(current_total_token_count);
        update_bar((long)MathF.Round(float.Lerp(old_total_token_count, new_total_token_count, share)));

        if (pass.get_level(current_total_token_count) > level_before)
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.BATTLE_PASS_LEVEL_INCREASED);

        if (share >= 1)
            stop_animation();
    }

    /// <summary>
    /// A count that is cut off here leaves the bar part of the way; the first change after the next
    /// enabling jumps to the full total.
    /// </summary>
    protected override void OnDisabled()
    {
        if (animating)
            stop_animation();
    }

    void on_battle_pass_changed()
    {
        var total = pass.get_total_token_count();

        // Fewer tokens than before are those of a new season.
        if (animate_bar && !showing_first_time && total > current_total_token_count)
            start_animation(total);
        else
            jump_to(total);

        showing_first_time = false;
        update_prowler_image();
    }

    void jump_to(long total)
    {
        // Otherwise the next OnStep would write a total of the old count over this one.
        if (animating)
            stop_animation();

        update_bar(total);
    }

    /// <summary>
    /// Starts from what is on display, even in the middle of another count. From 300 to 800 tokens
    /// at 200 per second takes 2.5 seconds. The caller makes sure that total is higher, so the
    /// duration isn't zero or negative.
    /// </summary>
    void start_animation(long total)
    {
        (old_total_token_count, new_total_token_count) = (current_total_token_count, total);
        animation_time = 0;
        animation_duration = (total - old_total_token_count) / animation_tokens_per_second;
        animating = true;
        progress_bar_glow_animator?.SetTrigger(glow_on_trigger);
    }
}
