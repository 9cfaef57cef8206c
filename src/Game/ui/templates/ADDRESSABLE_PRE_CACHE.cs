namespace Kelvo.Game;

/// <summary>Keeps templates from the start on, so that nobody waits for them later.</summary>
public class ADDRESSABLE_PRE_CACHE : Component
{
    const string CLAIMED_BY = "Pre-cache";

    public string[] addressable_prefabs = [];

    static bool cached;

    protected override void OnCreated()
    {
        if (cached)
            return;

        cached = true;

        foreach (var asset in addressable_prefabs)
            ADDRESSABLE_CACHE.cache(asset, CLAIMED_BY);
    }
}
