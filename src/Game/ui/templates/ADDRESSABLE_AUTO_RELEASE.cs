namespace Kelvo.Game;

/// <summary>Tells the cache when an object that was made of a template has gone.</summary>
public class ADDRESSABLE_AUTO_RELEASE : Component
{
    ADDRESSABLE_CACHE? cached_addressable;

    public void set(ADDRESSABLE_CACHE cached) => cached_addressable = cached;

    protected override void OnDestroyed() => cached_addressable?.on_game_object_destroyed();
}
