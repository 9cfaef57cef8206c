namespace Kelvo.Engine;

/// <summary>Components that were destroyed during this frame and hear of it at its end.</summary>
sealed class Graveyard
{
    List<Component> destroyed = [];

    public void Add(Component component) => destroyed.Add(component);

    public void Empty()
    {
        while (destroyed.Count > 0)
        {
            var now = destroyed;
            destroyed = [];
            foreach (var component in now)
                Lifecycle.Dispose(component);
        }
    }
}
