namespace Kelvo.Game;

/// <summary>The switches of the whole game, which can be changed without a new version of it.</summary>
public static class CONFIG_MANAGER
{
    /// <summary>Asks anew each time. It never fails: without an answer, the values of a new record hold.</summary>
    public static async Task<CONFIG_CONTENT> get_client()
    {
        try
        {
            return await BACKEND.api.Content.Get(new ContentRef<CONFIG_CONTENT>(CONFIG_CONTENT.CONTENT_ID));
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"Exception when trying to fetch configuration using defaults\n{error.Message}");
            return new CONFIG_CONTENT();
        }
    }
}
