/*
 * Loads the data files, turns them into content objects under unique ids, and keeps the remaining
 * tables as they were read. All of the work is done in the constructor: read, add, link, check.
 * After it nothing is added, and the lookups only read the shared dictionary. A contradiction ends
 * construction with a ContentException, so no half-loaded instance is handed out.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>All content of the game: what the data files say and what follows from it, checked.</summary>
public sealed class GameContent
{
    /// <summary>
    /// Both dictionaries have the same keys, as Add is what fills them: a content found here also
    /// has its file in the other.
    /// </summary>
    readonly Dictionary<string, ContentObject> all = [];
    readonly Dictionary<string, string> files = [];

    /// <exception cref="ContentException">The data files contradict themselves.</exception>
    public GameContent()
    {
        // These are read ahead because several makers need them: stages also shape levels and the
        // shop, prowlers the cases, and cases the shop.
        var stages = DataFile.Read<Dictionary<string, StageRow>>("stages");
        var prowlers = DataFile.Read<Dictionary<string, ProwlerRow>>("prowlers");
        var cases = DataFile.Read<CaseTable>("cases");
        Shop = DataFile.Read<ShopTable>("shop");

        foreach (var file in new[] { "currencies", "rounds", "questions", "seasons" })
            Add(file, PlainRecords.Read(file));
        Add("stages", StageContents.Make(stages));
        Add("levels", LevelContents.Make(DataFile.Read<LevelTable>("levels"), stages.Values));
        Add("prowlers", ProwlerContents.Make(prowlers));
        Add("cases", CaseContents.Make(cases, prowlers.Keys));
        Add("shop", new ListingContents(Shop, stages, cases.Cases).Make());
        Add("goals", GoalContents.Make(DataFile.Read<Dictionary<string, GoalRow>>("goals")));
        Add("leagues", LeagueContents.Make(DataFile.Read<List<LeagueRow>>("leagues")));

        NewAccount = DataFile.Read<NewAccount>("new_account");
        WelcomeGift = DataFile.Read<Dictionary<string, int>>("welcome_mail");
        Calendars = DataFile.Read<Dictionary<string, Dictionary<string, int>[]>>("calendars");
        Events = DataFile.Read<EventTable>("events");
        BattlePass = DataFile.Read<BattlePassTable>("battle_pass");
        Feasts = DataFile.Read<Dictionary<string, FeastRow>>("feasts");
        Rivals = DataFile.Read<RivalNames>("rivals");

        // Links may point to content of a file added later, so they are resolved only when all
        // files are in.
        foreach (var content in all.Values)
            content.ResolveLinks(Find);
        // Comes last because it reads the tables set above, such as Calendars and Events, and asks
        // FileOf for its messages.
        ContentCheck.Run(this);
    }

    public IReadOnlyDictionary<string, ContentObject> All => all;

    internal ShopTable Shop { get; }
    internal NewAccount NewAccount { get; }
    internal Dictionary<string, int> WelcomeGift { get; }
    internal Dictionary<string, Dictionary<string, int>[]> Calendars { get; }
    internal EventTable Events { get; }
    internal BattlePassTable BattlePass { get; }
    internal Dictionary<string, FeastRow> Feasts { get; }
    internal RivalNames Rivals { get; }

    public ContentObject? Find(string id) => all.GetValueOrDefault(id);

    /// <summary>The content of this id, or none when there is none of this kind.</summary>
    public T? Find<T>(string id) where T : ContentObject => Find(id) as T;

    /// <summary>
    /// Throws when the id is unknown or its content is of another kind; Find gives null in both
    /// cases.
    /// </summary>
    public T Get<T>(ContentRef<T> content) where T : ContentObject => (T)all[content.Id];

    /// <summary>
    /// Goes through all content each time it is enumerated, and includes classes derived from T.
    /// </summary>
    public IEnumerable<T> Every<T>() where T : ContentObject => all.Values.OfType<T>();

    /// <summary>The content of which there is one for the whole game.</summary>
    public T The<T>() where T : ContentObject => Every<T>().Single();

    /// <summary>The data file that a content was made from.</summary>
    internal string FileOf(ContentObject content) => files[content.Id];

    /// <summary>
    /// Makers may be iterators, so their own exceptions can also surface in this loop.
    /// </summary>
    void Add(string file, IEnumerable<ContentObject> contents)
    {
        foreach (var content in contents)
        {
            // A failed TryAdd leaves the first content in place, so its file can still be named.
            // If "cases" made an id that "currencies" already has, the message would name
            // cases.json, then currencies.json.
            if (!all.TryAdd(content.Id, content))
                throw new ContentException($"{file}.json makes a second {content.Id}; the first is from {files[content.Id]}.json");

            files.Add(content.Id, file);
        }
    }
}
