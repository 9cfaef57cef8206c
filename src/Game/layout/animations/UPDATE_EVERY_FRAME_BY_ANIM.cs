using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Lays out all that is on the object and below it in each frame, from one call of an animation to another.</summary>
public class UPDATE_EVERY_FRAME_BY_ANIM : Component
{
    BASE_EDITOR_SCRIPT[]? base_editor_scripts;
    bool update_every_frame;

    [CalledByAnimation]
    public void anim_starts()
    {
        update_every_frame = true;
        base_editor_scripts ??= [.. LAYOUT_UPDATES.below(Node)];
    }

    [CalledByAnimation]
    public void anim_ends() => update_every_frame = false;

    protected override void OnStep()
    {
        if (!update_every_frame)
            return;

        foreach (var script in base_editor_scripts!.Where(script => script.IsAlive))
            script.force_update();
    }
}
