namespace Kelvo.Engine.Drawing;

/// <summary>The layers of canvases from back to front: each lies in front of those that were named before it.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";

    readonly List<string> names = [Default];

    internal int RankOf(string name)
    {
        var rank = names.IndexOf(name);
        if (rank >= 0)
            return rank;

        names.Add(name);
        return names.Count - 1;
    }
}
