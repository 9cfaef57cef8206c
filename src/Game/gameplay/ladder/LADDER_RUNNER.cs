using System.Collections;
using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Somebody on the ladder. It covers the rung on which it stands, so what lies on it keeps its place there.</summary>
public class LADDER_RUNNER : Component
{
    const string STANDING_ANIM = "Standing";
    const string JOINING_ANIM = "Joining";
    const string HOPPING_ANIM = "Hopping";
    const string ARRIVING_ANIM = "Arriving";
    const string BEATEN_ANIM = "Beaten";
    const string CAUGHT_ANIM = "Caught";

    public Animator animator = null!;

    /// <summary>It waits so long before it hops.</summary>
    public float hop_delay;
    public float hop_seconds = 0.4f;
    public float hop_height = 90;

    Node? rung;

    public void stand_on(Node new_rung)
    {
        move_to(new_rung);
        UTILITIES.play_anim(animator, STANDING_ANIM);
    }

    /// <param name="is_last">It has got where it wants to be.</param>
    public void hop_to(Node new_rung, bool is_last)
    {
        var is_new = !Node.ActiveSelf;
        var start = Placement.ScenePosition;
        move_to(new_rung);
        Placement.Shift = is_new ? new Vector2(0, hop_height) : start - Placement.ScenePosition;
        UTILITIES.play_anim(animator, is_new ? JOINING_ANIM : is_last ? ARRIVING_ANIM : HOPPING_ANIM);
        StartRoutine(hop(Placement.Shift));
    }

    /// <summary>There is nobody left to run after.</summary>
    public void be_beaten() => UTILITIES.play_anim(animator, BEATEN_ANIM);

    /// <summary>Somebody else takes its place.</summary>
    public void be_caught() => UTILITIES.play_anim(animator, CAUGHT_ANIM);

    // Rungs grow and shrink.
    protected override void OnLateStep() => cover_rung();

    void move_to(Node new_rung)
    {
        StopAllRoutines();
        Node.SetActive(true);
        Placement.Shift = Vector2.Zero;
        rung = new_rung;
        cover_rung();
    }

    void cover_rung()
    {
        if (rung == null)
            return;

        Placement.Size = rung.Placement.Size;
        Placement.ScenePosition = rung.Placement.SceneCentre + Placement.Shift;
    }

    IEnumerator hop(Vector2 start)
    {
        if (hop_delay > 0)
            yield return new WaitSeconds(hop_delay);

        yield return UTILITIES.lerp_float(1, 0, hop_seconds, finished_callback: null, left =>
            Placement.Shift = start * UTILITIES.smooth_step(left) + new Vector2(0, hop_height * 4 * left * (1 - left)));
    }
}
