namespace Kelvo.Engine;

/// <summary>Components in the order in which they became active. The list may change while it is walked: what is added waits for the next walk, what is removed is skipped.</summary>
sealed class StepList<T> where T : Component
{
    readonly List<T?> items = [];
    readonly Dictionary<T, int> places = [];
    int gaps;

    public void Add(T component)
    {
        places[component] = items.Count;
        items.Add(component);
    }

    public void Remove(T component)
    {
        if (!places.Remove(component, out var place))
            return;

        items[place] = null;
        gaps++;
    }

    public void ForEach(Action<T> act)
    {
        if (gaps > items.Count / 4)
            CloseGaps();

        for (int i = 0, count = items.Count; i < count; i++)
        {
            if (items[i] is not { } component)
                continue;

            try
            {
                act(component);
            }
            catch (Exception error)
            {
                component.World.Log.Error($"{component.Node.Path}: {component.GetType().Name} failed: {error}");
            }
        }
    }

    void CloseGaps()
    {
        items.RemoveAll(item => item == null);
        gaps = 0;
        for (var i = 0; i < items.Count; i++)
            places[items[i]!] = i;
    }
}
