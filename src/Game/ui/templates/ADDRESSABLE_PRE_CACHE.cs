namespace Kelvo.Game;

/// <summary>Keeps templates from the start on, so that nobody waits for them later.</summary>
public class ADDRESSABLE_PRE_CACHE : Component
{
    const string CLAIMED_BY = "Pre-cache";

    public string[] addressable_prefabs = [];

    static readonly SHARED<bool> cached = new();

    protected override void OnCreated()
    {
        if (cached.value)
            return;

        cached.value = true;

        foreach (var asset in addressable_prefabs)
            ADDRESSABLE_CACHE.cache(asset, CLAIMED_BY);
    }
}
