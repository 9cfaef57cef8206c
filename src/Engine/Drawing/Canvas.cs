namespace Kelvo.Engine.Drawing;

/// <summary>
/// The sheet on which a screen, a popup or a part of them lies. Switching it off hides the sheet while everything on it
/// goes on running. On a root node it always has the size of the screen.
/// </summary>
public sealed class Canvas : DrawingScope
{
    string sortingLayer = SortingLayers.Default;
    int sortingOrder;
    bool overridesSorting;
    float blur;
    bool catchesPointer = true;

    /// <summary>Layers lie one above the other, whatever the order within them.</summary>
    public string SortingLayer { get => sortingLayer; set => Change(ref sortingLayer, value); }

    /// <summary>Higher ones lie in front.</summary>
    public int SortingOrder { get => sortingOrder; set => Change(ref sortingOrder, value); }

    /// <summary>A canvas below another one is lifted out of it by its own layer and order.</summary>
    public bool OverridesSorting { get => overridesSorting; set => Change(ref overridesSorting, value); }

    /// <summary>How strongly everything behind the canvas is blurred, in canvas units; 0 for not at all.</summary>
    public float Blur { get => blur; set => Change(ref blur, value); }

    /// <summary>Off: the pointer reaches what lies behind.</summary>
    public bool CatchesPointer { get => catchesPointer; set => Change(ref catchesPointer, value); }

    bool IsRoot => Node.Parent == null;

    internal override void Apply(ref Surroundings around)
    {
        around.IsHidden |= !Enabled;
        around.CatchesPointer &= CatchesPointer;
        if (IsRoot || overridesSorting)
            around.Group = around.Group.Owner.Begin(World.SortingLayers.RankOf(sortingLayer), sortingOrder, around.IsHidden ? 0 : blur);
    }

    protected internal override void OnCreated()
    {
        World.Screen.Measured += FillScreen;
        FillScreen();
    }

    protected internal override void OnDestroyed() => World.Screen.Measured -= FillScreen;

    void FillScreen()
    {
        if (IsRoot)
            Placement.Size = World.Screen.Canvas;
    }
}
