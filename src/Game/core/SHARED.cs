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

public static class SHARED_OBJECTS
{
    /// <summary>For the one object of its class, which may be missing or have been destroyed.</summary>
    extension<T>(SHARED<T?> shared) where T : class
    {
        public bool is_valid => GLOBAL.PTR_IS_VALID(shared.value);

        /// <inheritdoc cref="SAFE_REFERENCE{T}.obj"/>
        public T obj => new SAFE_REFERENCE<T>(shared.value).obj;
    }
}
