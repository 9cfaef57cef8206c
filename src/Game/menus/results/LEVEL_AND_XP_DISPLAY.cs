using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The player's level, and how far it is to the next one. A screen that brings experience lets the player watch the bar being filled.</summary>
public class LEVEL_AND_XP_DISPLAY : Component
{
    const string EMPTY_ANIM = "Empty";
    const string PROGRESS_ANIM = "Progress";
    const string GLOW_ON_ANIM = "Glow";
    const string GLOW_OFF_ANIM = "NoGlow";

    public Label level_label = null!;
    public Animator bar_animator = null!;
    public Animator? bar_glow_animator;
    public float fill_anim_num_seconds = 1;

    /// <summary>The fills at the beginning and at the end of a level.</summary>
    public float min_bar;
    public float max_bar = 1;

    public Label? xp_tooltip_label;

    /// <summary>{0}: the experience that is missing.</summary>
    public LocalisedText? xp_to_next_level_tooltip_localisation;
    public LocalisedText? maxed_out_tooltip_localisation;
    public Node? xp_maxed_out;

    public ContentRef<CurrencyContent> player_xp_ref = new(CURRENCIES.PLAYER_XP_ID);

    long drawn_xp = GLOBAL.INVALID_LONG;
    Routine? running_fill;
    Action? fill_bar_callback;

    public delegate void FILL_DELEGATE(long new_xp, int old_level, Action finished_callback);

    /// <summary>Lets the bar grow. To be raised while the old experience is held back; to let go of it is to end the growing.</summary>
    public static readonly SIGNAL<FILL_DELEGATE> fill_delegate = new();

    /// <summary>Past the level's end the bar is full; the next level comes when the new experience may be seen.</summary>
    public void fill_bar(long updated_xp, int level, Action? callback)
    {
        // Whoever waited for the fill before goes on.
        finish_fill();
        fill_bar_callback = callback;
        bar_glow_animator?.SetTrigger(GLOW_ON_ANIM);
        running_fill = StartRoutine(UTILITIES.ease_animator_fill(
            bar_animator, get_fill_fraction(level, updated_xp), fill_anim_num_seconds, PROGRESS_ANIM, finish_fill));
    }

    /// <summary>The levels themselves have changed.</summary>
    public void redraw() => drawn_xp = GLOBAL.INVALID_LONG;

    protected override void OnEnabled()
    {
        redraw();
        fill_delegate.listen(this, fill_bar);
    }

    protected override void OnStep()
    {
        if (running_fill != null && !WALLET.is_held_back(player_xp_ref.Id))
            finish_fill();

        if (running_fill == null && STAGE_DATA.inited() && WALLET.get_amount_to_show(player_xp_ref.Id) is { } xp && xp != drawn_xp)
            show(xp);
    }

    protected override void OnDisabled() => finish_fill();

    void show(long xp)
    {
        drawn_xp = xp;
        var max_level = STAGE_DATA.get_max_user_level_allowed();
        var level = Math.Min(STAGE_DATA.get_player_level_from_player_xp(xp), max_level);
        UTILITIES.set_write_only_text(level_label, level);
        xp_maxed_out?.SetActive(level == max_level);
        show_fill(get_fill_fraction(level, xp));
    }

    void show_fill(float fill)
    {
        if (fill <= 0)
        {
            UTILITIES.play_anim(bar_animator, EMPTY_ANIM);
            return;
        }

        bar_animator.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;
        UTILITIES.play_anim(bar_animator, PROGRESS_ANIM, fill, GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    float get_fill_fraction(int level, long xp)
    {
        if (level >= STAGE_DATA.get_max_user_level_allowed())
        {
            xp_tooltip_label?.Text = $"{maxed_out_tooltip_localisation}";
            return 1;
        }

        var progress = xp - STAGE_DATA.get_total_xp_earned_to_reach_level(level);
        var needed = STAGE_DATA.get_xp_to_level_up_when_on_level(level);
        xp_tooltip_label?.Text = string.Format($"{xp_to_next_level_tooltip_localisation}", needed - progress);
        return progress >= needed ? 1 : min_bar + (max_bar - min_bar) * progress / needed;
    }

    void finish_fill()
    {
        StopRoutine(running_fill);
        running_fill = null;
        bar_glow_animator?.SetTrigger(GLOW_OFF_ANIM);

        var callback = fill_bar_callback;
        fill_bar_callback = null;
        callback?.Invoke();
    }
}
