namespace Kelvo.Game;

/// <summary>The contents of all prowlers by id.</summary>
public class PROWLER_CONTENT_MANAGER
{
    static SAFE_REFERENCE<PROWLER_CONTENT_MANAGER> instance;

    readonly Dictionary<string, PROWLER_CONTENT> prowler_contents;

    PROWLER_CONTENT_MANAGER(IEnumerable<PROWLER_CONTENT> contents) => prowler_contents = contents.ToDictionary(content => content.Id);

    public static void init(IEnumerable<PROWLER_CONTENT> contents) => instance = new PROWLER_CONTENT_MANAGER(contents);

    public static PROWLER_CONTENT_MANAGER get() => instance.obj;

    /// <summary>The currency that unlocks and ranks up the prowler; empty for an unknown one.</summary>
    public string get_prowler_pieces_id(string prowler_id) =>
        prowler_contents.TryGetValue(prowler_id, out var content) ? content.prowler_pieces.Id : "";
}
