using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <remarks>What it shows: chosen, right, wrong; and beside that what the opponent has chosen.</remarks>
public partial class ANSWER_BUTTON
{
    const string DEFAULT_ANIM_NAME = "Default";
    const string SELECTED_ANIM_NAME = "Selected";
    const string CORRECT_ANIM_NAME = "Correct";
    const string INCORRECT_ANIM_NAME = "Incorrect";
    const string PROWLER_SELECTED_ANIM_NAME = "ProwlerSelected";
    const int BASE_ANIM_LAYER = 0;

    const string NO_HIGHLIGHT_ANIM_NAME = "NoHighlight";
    const string PROWLER_HIGHLIGHT_ANIM_NAME = "ProwlerHighlight";
    const int HIGHLIGHT_ANIM_LAYER = 1;

    // Beside both: what it is to the player just now. None of it is kept when the question comes again.
    const string PLAIN_ANIM_NAME = "Plain";
    const string CLOSED_ANIM_NAME = "Closed";
    const string OPEN_ANIM_NAME = "Open";
    const string CHEERED_ANIM_NAME = "Cheered";
    const string LESSON_ANIM_NAME = "Lesson";
    const string ASIDE_ANIM_NAME = "Aside";
    const int MOMENT_ANIM_LAYER = 3;

    const string PLAYER_HIGHLIGHT_ANIM_NAME = "PlayerHighlight";
    const string PROWLER_BESIDE_PLAYER_ANIM_NAME = "ProwlerBesidePlayer";
    const string BOTH_BESIDE_LONG_TEXT_ANIM_NAME = "BothBesideLongText";

    /// <summary>A text up to this width leaves room for both faces where it stands.</summary>
    const float WIDTH_BESIDE_BOTH = 400;

    const int PLAYER_ANIM_LAYER = 4;

    // The faces of those who have taken this answer. Only a head-to-head shows them.
    public SMALL_PORTRAIT? player_mark;
    public SMALL_PORTRAIT? prowler_mark;

    public void play_default_anim()
    {
        play(DEFAULT_ANIM_NAME);
        play_no_highlight_anim();
        play_plain_anim();

        if (player_mark != null)
            play(NO_HIGHLIGHT_ANIM_NAME, layer: PLAYER_ANIM_LAYER);
    }

    /// <summary>The player has taken it.</summary>
    /// <param name="face">What the player makes of it.</param>
    public void mark_player(Picture? face)
    {
        player_mark!.show(face);
        play(PLAYER_HIGHLIGHT_ANIM_NAME, layer: PLAYER_ANIM_LAYER);
    }

    /// <summary>The opponent has taken it.</summary>
    public void mark_prowler(Picture? face, Picture? light, bool is_beside_player)
    {
        prowler_mark!.show(face, light);
        play(
            !is_beside_player ? PROWLER_HIGHLIGHT_ANIM_NAME
            : labels.All(label => label.RenderedWidth <= WIDTH_BESIDE_BOTH) ? PROWLER_BESIDE_PLAYER_ANIM_NAME
            : BOTH_BESIDE_LONG_TEXT_ANIM_NAME,
            layer: HIGHLIGHT_ANIM_LAYER);
    }

    public void play_plain_anim() => play(PLAIN_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    /// <summary>It steps back, so that another one stands out.</summary>
    public void play_aside_anim() => play(ASIDE_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    /// <summary>It can be read, but not pressed yet.</summary>
    public void play_closed_anim() => play(CLOSED_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    public void play_open_anim() => play(OPEN_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    /// <summary>The player was right.</summary>
    public void play_cheered_anim() => play(CHEERED_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    /// <summary>The player was wrong: the right answer asks to be read, the others step back.</summary>
    public void play_lesson_anim(bool is_correct) => play(is_correct ? LESSON_ANIM_NAME : ASIDE_ANIM_NAME, layer: MOMENT_ANIM_LAYER);

    public void play_selected_anim() => play(SELECTED_ANIM_NAME);

    public void play_end_of_selected_anim() => play(SELECTED_ANIM_NAME, normalised_time: 1);

    public void play_correct_anim() => play(CORRECT_ANIM_NAME);

    public void play_incorrect_anim() => play(INCORRECT_ANIM_NAME);

    public void play_prowler_selected_anim() => play(PROWLER_SELECTED_ANIM_NAME);

    public void play_no_highlight_anim() => play(NO_HIGHLIGHT_ANIM_NAME, layer: HIGHLIGHT_ANIM_LAYER);

    public string get_current_animator_state() => animator.Current(BASE_ANIM_LAYER).Name;

    /// <summary>As it stood at that state's end.</summary>
    public void restore_animator_state(string state) => play(state, normalised_time: 1);

    void play_normal_look() => UTILITIES.play_anim(animator, nameof(ControlLook.Normal));

    public void set_animator_speed(float speed) => animator.Speed = speed;

    void play(string state, float normalised_time = 0, int layer = BASE_ANIM_LAYER) =>
        UTILITIES.play_anim(animator, state, normalised_time, layer);
}
