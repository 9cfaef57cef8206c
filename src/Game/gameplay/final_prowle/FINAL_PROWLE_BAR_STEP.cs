using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>One step of the final round's bar. Only the newest of each side shows its number.</summary>
public class FINAL_PROWLE_BAR_STEP : Component
{
    const string STEP_APPEAR_ANIM_NAME = "Appear";
    const string STEP_DISAPPEAR_ANIM_NAME = "Disappear";
    const string FLASH_ANIM_NAME = "Flash";
    const string SPARKS_ANIM_NAME = "Sparks";
    const string DANGER_ANIM_NAME = "Danger";
    const string CALM_ANIM_NAME = "Calm";

    public Label number = null!;

    /// <param name="step_number"><see cref="GLOBAL.INVALID_INT"/>: the one that it had.</param>
    public void play_appear_anim(int step_number)
    {
        if (step_number != GLOBAL.INVALID_INT)
            number.Text = $"{step_number}";

        play(STEP_APPEAR_ANIM_NAME);
    }

    public void play_disappear_anim() => play(STEP_DISAPPEAR_ANIM_NAME);

    public void play_flash_anim() => play(FLASH_ANIM_NAME);

    /// <summary>A step that somebody has just earned.</summary>
    public void play_sparks_anim() => play(SPARKS_ANIM_NAME);

    public void play_danger_anim(bool is_in_danger) => play(is_in_danger ? DANGER_ANIM_NAME : CALM_ANIM_NAME);

    void play(string state) => Node.Get<Animator>()!.Play(state);
}
