namespace Kelvo.Engine.Drawing;

/// <summary>Visuals that lie directly over each other: those of one canvas.</summary>
sealed class DrawGroup(DrawList owner)
{
    int layer;
    int order;
    int sequence;

    public static readonly Comparison<DrawGroup> BackToFront = static (a, b) => a.Place.CompareTo(b.Place);

    public DrawList Owner => owner;

    /// <summary>Who draws them.</summary>
    public Camera? Camera { get; private set; }

    public List<DrawItem> Items { get; } = [];

    /// <summary>How strongly all groups behind this one are blurred, in canvas units.</summary>
    public float Blur { get; set; }

    // What no camera draws lies in front of everything else.
    (bool, int, int, int) Place => (Camera == null, layer, order, sequence);

    public void Reset(Camera? camera, int newLayer, int newOrder, int newSequence)
    {
        (Camera, layer, order, sequence) = (camera, newLayer, newOrder, newSequence);
        Blur = 0;
        Items.Clear();
    }
}
