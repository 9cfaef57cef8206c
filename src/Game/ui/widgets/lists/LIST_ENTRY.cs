using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public abstract class BASE_ENTRY : Component;

/// <summary>A row of a list. Lists with many items fill the same few rows again and again.</summary>
public class LIST_ENTRY : BASE_ENTRY
{
    public Visual? bg_image;

    /// <summary>Every other row has a background.</summary>
    public void init(bool show_background) => bg_image?.Enabled = show_background;

    /// <param name="visible_rect">The part of the list that can be seen; rows load their pictures when they come there.</param>
    public virtual void init_entry(object data, Placement visible_rect, int index) { }

    /// <summary>The row has nothing to show for now.</summary>
    public virtual void reset() { }
}
