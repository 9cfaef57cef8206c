namespace Kelvo.Game;

/// <summary>A value of a whole class. It belongs to the running game and begins anew with the next one.</summary>
/// <param name="first">What it is in a new game; the default of its type otherwise.</param>
public sealed class SHARED<T>(Func<T>? first = null)
{
    public T value
    {
        get
        {
            if (ENGINE.world.Shared.TryGetValue(this, out var kept))
                return (T)kept!;

            return value = first == null ? default! : first();
        }
        set => ENGINE.world.Shared[this] = value;
    }
}
