using System.Numerics;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Gives something one value on a screen that stands, and another one on a screen that lies.</summary>
public abstract class BY_ORIENTATION<VALUE> : BASE_EDITOR_SCRIPT
{
    public VALUE portrait;
    public VALUE landscape;

    protected BY_ORIENTATION(VALUE default_value) => portrait = landscape = default_value;

    public override void update_body() => set_value(UTILITIES.is_in_portrait_mode() ? portrait : landscape);

    protected abstract void set_value(VALUE value);
}

public class FONT_SIZE_BY_ORIENTATION() : BY_ORIENTATION<float>(1000)
{
    protected override void set_value(float value)
    {
        if (Node.Get<Label>() is { } label)
            label.Size = value;
    }
}

public class HEIGHT_BY_ORIENTATION() : BY_ORIENTATION<float>(10)
{
    protected override void set_value(float value) => Placement.size_y = value;
}

public class PREFERRED_HEIGHT_BY_ORIENTATION() : BY_ORIENTATION<float>(1000)
{
    protected override void set_value(float value)
    {
        if (Node.Get<LayoutElement>() is { } element)
            element.PreferredHeight = value;
    }
}

public class PIVOT_BY_ORIENTATION() : BY_ORIENTATION<Vector2>(Vector2.Zero)
{
    /// <summary>On a television, however it stands.</summary>
    public Vector2 tv = new(.5f);

    protected override void set_value(Vector2 value) => Placement.Pivot = UTILITIES.is_tv_version() ? tv : value;
}

/// <summary>Sets how far the edges lie from the anchors.</summary>
public class LEFT_RIGHT_TOP_BOTTOM_BY_ORIENTATION() : BY_ORIENTATION<LEFT_RIGHT_TOP_BOTTOM_BY_ORIENTATION.OFFSETS>(new())
{
    protected override void set_value(OFFSETS value)
    {
        Placement.OffsetMin = new Vector2(value.x, value.y);
        Placement.OffsetMax = new Vector2(value.x + value.width, value.y + value.height);
    }

    /// <summary>The lower left corner from its anchor, and how much further the upper right one is from its own.</summary>
    public class OFFSETS
    {
        public float x;
        public float y;
        public float width;
        public float height;
    }
}
