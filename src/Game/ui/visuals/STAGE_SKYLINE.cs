using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The cities of the stages, as they are seen behind a studio.</summary>
public class STAGE_SKYLINES_SO
{
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, Picture> stage_images = new();

    /// <summary>What lies before the city. Where there are several, they change.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, Picture[]> stage_projection_images = new();
}

/// <summary>Shows the city in which the player plays.</summary>
public class STAGE_SKYLINE : Component
{
    public STAGE_SKYLINES_SO skylines = null!;
    public Image far = null!;
    public Image near = null!;

    protected override void OnEnabled()
    {
        STAGE_DATA.stage_changed_delegate.listen(this, show);
        show(STAGE_DATA.get_current_stage());
    }

    void show(STAGE_ID stage_id)
    {
        far.Picture = skylines.stage_images.get_nullable_item(stage_id);
        near.Picture = skylines.stage_projection_images.get_nullable_item(stage_id)?.FirstOrDefault();
    }
}
