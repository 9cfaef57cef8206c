namespace Kelvo.Game;

/// <summary>A part of a tile that shows something of the tile's content.</summary>
public interface ISETUP_WITH_DESCRIBABLE
{
    /// <param name="content">None clears it.</param>
    void setup(IDESCRIBABLE_CONTENT? content);
}

/// <summary>A tile that passes its content on to its other parts.</summary>
public abstract class CHAIN_SETUP_WITH_DESCRIBABLE : Component
{
    public ISETUP_WITH_DESCRIBABLE[] setup_components = [];

    protected void init_setup_components(IDESCRIBABLE_CONTENT? content)
    {
        foreach (var component in setup_components)
            component.setup(content);
    }
}
