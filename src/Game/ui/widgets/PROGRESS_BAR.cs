using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A bar that shows how far something has come, with the figures written on it.</summary>
public class PROGRESS_BAR : Component
{
    const string EMPTY_ANIM = "Empty";
    const string PROGRESS_ANIM = "Progress";
    const string MAX_ANIM = "Max";

    public Animator fill_bar_animator = null!;
    public Label? progress_indicator;
    public string progress_format = "{0}/{1}";

    /// <summary>The fills just above nothing and just below all: a rounded end needs some width before it looks like a bar.</summary>
    public float min_bar;
    public float max_bar = 1;

    /// <param name="override_text">Written in place of the figures, on a full bar.</param>
    public void set_bar_level(long current, long maximum, string override_text = "")
    {
        if (progress_indicator == null)
            return;

        if (override_text != "")
        {
            UTILITIES.play_anim(fill_bar_animator, MAX_ANIM);
            progress_indicator.Text = override_text;
            return;
        }

        set_bar_level_without_text(current, maximum);
        progress_indicator.Text = string.Format(
            progress_format,
            KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(current),
            KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(maximum));
    }

    public void set_bar_level(float fill_fraction, string text)
    {
        if (progress_indicator == null)
            return;

        show_fill(fill_fraction);
        progress_indicator.Text = text;
    }

    public void set_bar_level_without_text(long current, long maximum) =>
        show_fill(current <= 0 && maximum > 0 ? 0 : get_fill_fraction(current, maximum));

    public float get_fill_fraction(long current, long maximum) =>
        maximum < 1 || current >= maximum ? 1 : (float)(min_bar + (max_bar - min_bar) * ((double)current / maximum));

    public static string get_progress_label_text(long progress, long objective) =>
        $"{UTILITIES.get_string_with_thousand_separators(progress)}/{UTILITIES.get_string_with_thousand_separators(objective)}";

    void show_fill(float fill_fraction)
    {
        if (fill_fraction is <= 0 or >= 1)
        {
            UTILITIES.play_anim(fill_bar_animator, fill_fraction <= 0 ? EMPTY_ANIM : MAX_ANIM);
            return;
        }

        fill_bar_animator.Speed = 0;
        UTILITIES.play_anim(fill_bar_animator, PROGRESS_ANIM, fill_fraction, GLOBAL.ANIMATION_DEFAULT_LAYER);
    }
}
