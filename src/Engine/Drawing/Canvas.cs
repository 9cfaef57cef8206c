using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// The sheet on which a screen, a popup or a part of them lies. Switching it off hides the sheet while everything on it
/// goes on running. On a root node it always has the size of the screen, and lies in front of all canvases that a camera
/// draws unless it names one itself.
/// </summary>
public sealed class Canvas : DrawingScope, ISorted
{
    string sortingLayer = SortingLayers.Default;
    int sortingOrder;
    bool overridesSorting;
    bool fillsWindow;
    bool catchesPointer = true;
    Camera? camera;
    float planeDistance;

    /// <summary>Layers lie one above the other, whatever the order within them.</summary>
    public string SortingLayer { get => sortingLayer; set => Change(ref sortingLayer, value); }

    /// <summary>Higher ones lie in front.</summary>
    public int SortingOrder { get => sortingOrder; set => Change(ref sortingOrder, value); }

    /// <summary>A canvas below another one is lifted out of it by its own layer and order.</summary>
    public bool OverridesSorting { get => overridesSorting; set => Change(ref overridesSorting, value); }

    /// <summary>Who draws it and all that lies on it. Counts on root nodes only.</summary>
    public Camera? Camera { get => camera; set => Change(ref camera, value); }

    /// <summary>Below 0 it lies behind its camera: not seen, while everything on it is laid out and runs.</summary>
    public float PlaneDistance { get => planeDistance; set => Change(ref planeDistance, value); }

    /// <summary>As large as a window that is wider than the game, and seen only in such. Counts on root nodes only.</summary>
    public bool FillsWindow
    {
        get => fillsWindow;
        set
        {
            Change(ref fillsWindow, value);
            if (Node != null)
                FillScreen();
        }
    }

    /// <summary>Off: the pointer reaches what lies behind.</summary>
    public bool CatchesPointer { get => catchesPointer; set => Change(ref catchesPointer, value); }

    bool IsRoot => Node.Parent == null;

    internal override void Apply(ref Surroundings around)
    {
        if (IsRoot && camera is { IsAlive: true })
        {
            around.Camera = camera;
            around.ToWindow *= camera.View;
        }

        around.IsHidden |= !Enabled || planeDistance < 0 || around.Camera is { IsActiveAndEnabled: false };
        around.CatchesPointer &= CatchesPointer;
        if (IsRoot && fillsWindow)
            around.IsHidden |= around.GameArea == null;
        else if (IsRoot)
            around.Clip = around.GameArea;
        if (IsRoot || overridesSorting)
            around.Group = around.Group.Owner.Begin(around.Camera, World.SortingLayers.RankOf(sortingLayer), sortingOrder);
    }

    protected internal override void OnCreated()
    {
        World.Screen.Measured += FillScreen;
        FillScreen();
    }

    protected internal override void OnDestroyed() => World.Screen.Measured -= FillScreen;

    internal void FillScreen()
    {
        if (!IsRoot)
            return;

        var size = fillsWindow ? World.Screen.WindowInUnits : World.Screen.Canvas;
        if (Node.Get<CanvasScaler>() is { Enabled: true } scaler)
        {
            var scale = scaler.ScaleOn(size);
            Placement.Scale = new Vector2(scale);
            size /= scale;
        }

        Placement.Size = size;
    }
}
