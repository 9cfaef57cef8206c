namespace Kelvo.Game;

/// <summary>Keeps templates from the start on, so that nobody waits for them later.</summary>
public class ADDRESSABLE_PRE_CACHE : Component
{
    const string CLAIMED_BY = "Pre-cache";

    public string[] addressable_prefabs = [];

    /// <summary>Further ones, which the server names.</summary>
    public ContentRef<PRECACHE_CONTENT> pre_cache_content;

    static readonly SHARED<bool> cached = new();

    protected override void OnCreated()
    {
        if (cached.value)
            return;

        cached.value = true;
        claim(addressable_prefabs);

        if (!pre_cache_content.IsEmpty && BACKEND_MANAGER.is_valid)
            World.MainThread.Forget(claim_content());
    }

    async Task claim_content() => claim((await BACKEND.api.Content.Get(pre_cache_content)).addressable_prefabs);

    static void claim(IEnumerable<string> prefabs)
    {
        foreach (var asset in prefabs)
            ADDRESSABLE_CACHE.cache(asset, CLAIMED_BY);
    }
}
