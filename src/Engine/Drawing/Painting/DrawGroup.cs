namespace Kelvo.Engine.Drawing;

/// <summary>Visuals that lie directly over each other: those of one canvas.</summary>
sealed class DrawGroup(DrawList owner)
{
    int layer;
    int order;
    int sequence;

    public static readonly Comparison<DrawGroup> BackToFront = static (a, b) => a.Place.CompareTo(b.Place);

    public DrawList Owner => owner;

    public List<DrawItem> Items { get; } = [];

    /// <summary>How strongly all groups behind this one are blurred, in canvas units.</summary>
    public float Blur { get; private set; }

    (int, int, int) Place => (layer, order, sequence);

    public void Reset(int newLayer, int newOrder, float newBlur, int newSequence)
    {
        (layer, order, Blur, sequence) = (newLayer, newOrder, newBlur, newSequence);
        Items.Clear();
    }
}
