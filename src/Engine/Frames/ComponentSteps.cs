namespace Kelvo.Engine;

/// <summary>Calls the steps of all active components, in the order in which they became active.</summary>
sealed class ComponentSteps
{
    readonly ComponentHooks hooks = new();
    readonly StepList stepping = new();
    readonly StepList lateStepping = new();

    public void Add(Component component)
    {
        var has = hooks.Of(component);
        if (has.Steps)
            stepping.Add(component);
        if (has.LateSteps)
            lateStepping.Add(component);
    }

    public void Remove(Component component)
    {
        var has = hooks.Of(component);
        if (has.Steps)
            stepping.Remove(component);
        if (has.LateSteps)
            lateStepping.Remove(component);
    }

    public void Step() => stepping.ForEach(static component =>
    {
        if (!component.State.Started)
        {
            component.State.Started = true;
            component.OnStarted();
        }

        if (component.State.Enabled)
            component.OnStep();
    });

    public void LateStep() => lateStepping.ForEach(static component => component.OnLateStep());

    /// <summary>A list that may change while it is walked: what is added waits for the next walk, what is removed is skipped.</summary>
    sealed class StepList
    {
        readonly List<Component?> items = [];
        readonly Dictionary<Component, int> places = [];
        int gaps;

        public void Add(Component component)
        {
            places[component] = items.Count;
            items.Add(component);
        }

        public void Remove(Component component)
        {
            if (!places.Remove(component, out var place))
                return;

            items[place] = null;
            gaps++;
        }

        public void ForEach(Action<Component> act)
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
}
