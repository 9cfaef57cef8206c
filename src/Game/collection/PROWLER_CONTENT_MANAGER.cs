namespace Kelvo.Game;

/// <summary>The contents of all prowlers by id, and how many of them the player can do something with.</summary>
public partial class PROWLER_CONTENT_MANAGER
{
    static readonly SHARED<PROWLER_CONTENT_MANAGER?> instance = new();

    readonly Dictionary<string, PROWLER_CONTENT> prowler_contents = [];

    PROWLER_CONTENT_MANAGER(IEnumerable<ContentObject> content_objects)
    {
        foreach (var content in content_objects.OfType<PROWLER_CONTENT>())
            prowler_contents[content.Id] = content;
    }

    public static bool is_valid => instance.value != null;

    public static void init(IEnumerable<ContentObject> content_objects)
    {
        instance.value = new PROWLER_CONTENT_MANAGER(content_objects);

        // One tells of new pieces, the other of new prowlers, and either may come last.
        KELVO_SAVE_MANAGER.subscribed_values_updated.remove(recount);
        KELVO_SAVE_MANAGER.subscribed_values_updated.add(recount);
        PROWLER_COLLECTION_MANAGER.collection_updated.remove(recount);
        PROWLER_COLLECTION_MANAGER.collection_updated.add(recount);
    }

    public static PROWLER_CONTENT_MANAGER get() => instance.obj;

    /// <summary>An empty content for an unknown prowler.</summary>
    public PROWLER_CONTENT get_prowler_content(string prowler_id)
    {
        var is_known = prowler_contents.TryGetValue(prowler_id, out var content);
        GLOBAL.ASSERT_MESSAGE(is_known, "Unexpected false expression?");
        return content ?? new PROWLER_CONTENT();
    }

    public List<string> get_all_prowler_ids() => [.. prowler_contents.Keys];

    /// <summary>The currency that unlocks and ranks up the prowler; empty for an unknown one.</summary>
    public string get_prowler_pieces_id(string prowler_id) => get_prowler_content(prowler_id).prowler_pieces.Id;
}
