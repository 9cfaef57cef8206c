namespace Kelvo.Game;

/// <summary>An object that a scene must set.</summary>
public readonly record struct SAFE_REFERENCE<T>(T? referenced_object) where T : class
{
    /// <summary>Developers hear of it when the object is missing or destroyed.</summary>
    public T obj
    {
        get
        {
            GLOBAL.ASSERT_PTR_IS_VALID(referenced_object, "Invalid ptr?");
            return referenced_object!;
        }
    }

    public static implicit operator SAFE_REFERENCE<T>(T? referenced_object) => new(referenced_object);
}
