namespace Kelvo.Engine.Drawing;

/// <summary>The layers of canvases from back to front. A layer that nobody has announced lies in front of all others.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";

    readonly List<string> names = [Default];

    public void Add(string name)
    {
        if (!names.Contains(name))
            names.Add(name);
    }

    internal int RankOf(string name)
    {
        var rank = names.IndexOf(name);
        if (rank >= 0)
            return rank;

        names.Add(name);
        return names.Count - 1;
    }
}
