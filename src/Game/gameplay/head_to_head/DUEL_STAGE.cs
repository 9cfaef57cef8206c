using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The stage of a head-to-head. With the sound off, its lights alone tell how it stands.</summary>
public class DUEL_STAGE : Component
{
    const float BREATH_SECONDS = 2.4f;
    const float BULB_SECONDS = 0.5f;

    const string NO_BEAMS_ANIM = "Off";
    const string CROSSING_BEAMS_ANIM = "Crossing";
    const string RUNNING_BULBS_ANIM = "Running";
    const string LIT_BULBS_ANIM = "Lit";

    public CONTESTANT_LIGHT player_light = null!;
    public CONTESTANT_LIGHT prowler_light = null!;
    public SEARCH_LIGHT search_light = null!;
    public Animator beams = null!;
    public Animator[] bulbs = [];

    /// <summary>Comes nearer the tighter it gets.</summary>
    public Node prowler_root = null!;
    public Animator prowler_breath = null!;

    /// <summary>Lies on the player's desk when one right answer is missing.</summary>
    public Node home_light = null!;

    public void set_tension(TENSION tension, bool player_is_about_to_win)
    {
        prowler_light.set_reach(tension.red_light);
        prowler_root.Placement.Scale = new Vector2(tension.prowler_scale);
        prowler_breath.Speed = BREATH_SECONDS / tension.breath_seconds;
        home_light.SetActive(player_is_about_to_win);

        foreach (var row in bulbs)
            row.Speed = BULB_SECONDS / tension.bulb_seconds;
    }

    /// <summary>Nothing has been decided yet.</summary>
    public void light_up()
    {
        player_light.rest();
        prowler_light.rest();
        search_light.switch_off();
    }

    /// <summary>Nobody knows yet who was right.</summary>
    public void cross_beams() => beams.Play(CROSSING_BEAMS_ANIM);

    /// <summary>The last moment before it is known: nothing moves.</summary>
    public void hold_breath()
    {
        beams.Play(NO_BEAMS_ANIM);
        play_bulbs(LIT_BULBS_ANIM);
        prowler_breath.Enabled = false;
    }

    public void breathe_on()
    {
        play_bulbs(RUNNING_BULBS_ANIM);
        prowler_breath.Enabled = true;
    }

    void play_bulbs(string anim)
    {
        foreach (var row in bulbs)
            row.Play(anim);
    }
}
