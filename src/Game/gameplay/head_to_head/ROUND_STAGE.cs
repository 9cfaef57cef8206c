using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The stage on which a prowler plays against the player. With the sound off, its lights alone tell how it stands.</summary>
public class ROUND_STAGE : Component
{
    const float BREATH_SECONDS = 2.4f;
    const float BULB_SECONDS = 0.5f;

    const string RUNNING_BULBS_ANIM = "Running";
    const string LIT_BULBS_ANIM = "Lit";

    public CONTESTANT_LIGHT player_light = null!;
    public CONTESTANT_LIGHT prowler_light = null!;
    public Animator[] bulbs = [];

    /// <summary>Comes nearer the tighter it gets.</summary>
    public Node prowler_root = null!;
    public Animator prowler_breath = null!;

    public void set_tension(TENSION tension)
    {
        prowler_light.set_reach(tension.red_light);
        prowler_root.Placement.Scale = new Vector2(tension.prowler_scale);
        prowler_breath.Speed = BREATH_SECONDS / tension.breath_seconds;

        foreach (var row in bulbs)
            row.Speed = BULB_SECONDS / tension.bulb_seconds;
    }

    /// <summary>Nothing has been decided yet.</summary>
    public virtual void light_up()
    {
        player_light.rest();
        prowler_light.rest();
    }

    /// <summary>The last moment before it is known: nothing moves.</summary>
    public virtual void hold_breath()
    {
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
