using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The stage of a head-to-head: here both answers are secret, until the lights have found them.</summary>
public class DUEL_STAGE : ROUND_STAGE
{
    const string NO_BEAMS_ANIM = "Off";
    const string CROSSING_BEAMS_ANIM = "Crossing";

    public SEARCH_LIGHT search_light = null!;
    public Animator beams = null!;

    /// <summary>Lies on the player's desk when one right answer is missing.</summary>
    public Node home_light = null!;

    public void set_tension(TENSION tension, bool player_is_about_to_win)
    {
        set_tension(tension);
        home_light.SetActive(player_is_about_to_win);
    }

    public override void light_up()
    {
        base.light_up();
        search_light.switch_off();
    }

    /// <summary>Nobody knows yet who was right.</summary>
    public void cross_beams() => beams.Play(CROSSING_BEAMS_ANIM);

    public override void hold_breath()
    {
        base.hold_breath();
        beams.Play(NO_BEAMS_ANIM);
    }
}
