using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The cities of the stages, as they are seen behind a studio.</summary>
public class STAGE_SKYLINES_SO
{
    /// <summary>The houses far behind.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, Picture> stage_images = new();

    /// <summary>The landmarks before them. Where a city has several pictures, they follow one another.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, Picture[]> stage_projection_images = new();

    /// <summary>The houses before both.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, Picture> stage_foregrounds = new();
}

/// <summary>Shows the city in which the player plays.</summary>
public class STAGE_SKYLINE : Component
{
    public STAGE_SKYLINES_SO skylines = null!;
    public Image far = null!;
    public Image projection = null!;
    public Image near = null!;

    Picture[] projections = [];
    int current_projection;

    /// <summary>Called by an animation while the old one can't be seen.</summary>
    public void show_next_projection()
    {
        if (projections.Length > 1)
            show_projection((current_projection + 1) % projections.Length);
    }

    protected override void OnEnabled()
    {
        STAGE_DATA.stage_changed_delegate.listen(this, show);
        show(STAGE_DATA.get_current_stage());
    }

    void show(STAGE_ID stage_id)
    {
        far.Picture = skylines.stage_images.get_nullable_item(stage_id);
        near.Picture = skylines.stage_foregrounds.get_nullable_item(stage_id);
        projections = skylines.stage_projection_images.get_nullable_item(stage_id) ?? [];
        show_projection(projections.Length > 1 ? World.RandomLooks.Next(projections.Length) : 0);
    }

    void show_projection(int index)
    {
        current_projection = index;
        projection.Picture = projections.ElementAtOrDefault(index);
    }
}
