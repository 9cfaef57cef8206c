using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The globe behind the map. It comes closer while the player chooses a stage.</summary>
public class EARTH : Component
{
    public string zoom_in_anim = "ZoomIn";
    public string zoom_out_anim = "ZoomOut";

    Animator animator = null!;

    public void zoom_in() => UTILITIES.play_anim(animator, zoom_in_anim);

    public void zoom_out() => UTILITIES.play_anim(animator, zoom_out_anim);

    protected override void OnCreated() => animator = Node.Get<Animator>()!;
}
