namespace Kelvo.Game;

/// <summary>An object that may be missing, or be replaced while the game runs. Ask <see cref="is_valid"/> first.</summary>
public readonly record struct SAFE_NULLABLE_REFERENCE<T>(T? referenced_object) where T : class
{
    public bool is_valid => GLOBAL.PTR_IS_VALID(referenced_object);

    public T obj => new SAFE_REFERENCE<T>(referenced_object).obj;

    public static implicit operator SAFE_NULLABLE_REFERENCE<T>(T? referenced_object) => new(referenced_object);
}
