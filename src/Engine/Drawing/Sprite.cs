using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// An image with a size and a place from back to front of its own, wherever its node lies. Groups around it don't fade it.
/// </summary>
public sealed class Sprite : Image, ISorted
{
    string sortingLayer = SortingLayers.Default;
    int sortingOrder;
    Vector2? drawnSize;

    public string SortingLayer { get => sortingLayer; set => Change(ref sortingLayer, value); }

    public int SortingOrder { get => sortingOrder; set => Change(ref sortingOrder, value); }

    /// <summary>If not that of the picture.</summary>
    public Vector2? DrawnSize { get => drawnSize; set => Change(ref drawnSize, value); }

    internal override (Vector2 Min, Vector2 Max) Extent
    {
        get
        {
            var size = drawnSize ?? (Picture is { Size: var own } ? new Vector2(own.Width, own.Height) : Vector2.Zero);
            return (-Placement.Pivot * size, (Vector2.One - Placement.Pivot) * size);
        }
    }
}
