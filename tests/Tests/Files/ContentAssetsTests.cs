/*
 * Compares the game's content tables with the asset files that they need, and checks prices and
 * the strengths of prowlers. Each check is a query that yields one readable line per fault; the
 * single test runs them all and fails with all lines together. Most of them go through Missing,
 * which subtracts the names that are there from those that are wanted, with FilesIn and NamesIn
 * supplying what is there. The texts are read once into a lookup that several checks share.
 */
using System.Text.Json;
using System.Xml.Linq;
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Content;

namespace Kelvo.Tests.Files;

/// <summary>Whoever adds a case or a prowler reads here, line by line, what is still missing or wrong.</summary>
public class ContentAssetsTests
{
    // Not for all tests: when the tables don't fit together, one message says so.
    readonly GameContent content = new();
    static readonly string assets = Path.Combine(Repository.Root, "Assets");

    /// <summary>
    /// Makes a key that stands twice in one file an error; otherwise the later value would silently
    /// replace the earlier one.
    /// </summary>
    static readonly JsonSerializerOptions strictly = new() { AllowDuplicateProperties = false };

    /// <summary>
    /// A lookup, not a dictionary, because a key may come from two files, and the test reports that
    /// as a fault of its own. An absent key gives an empty group, for which All holds, so
    /// WrongPrices leaves it to MissingTexts.
    /// </summary>
    readonly ILookup<string, string> texts = FilesIn("Texts/en-GB").SelectMany(ReadTexts).ToLookup(text => text.Key, text => text.Value);

    [Fact]
    public void Everything_has_its_texts_pictures_and_fair_strengths()
    {
        // The last two checks pull against each other: a subject takes a strength of 3 in its
        // category, while all strengths must add up to 20. Whoever raises one for a new subject
        // has to lower another.
        string[] amiss =
        [
            .. MissingTexts(), .. MissingTemplates(), .. MissingCoins(), .. MissingProwlers(),
            .. texts.Where(text => text.Count() > 1).Select(text => $"Assets/Texts/en-GB has {text.Key} twice"),
            .. WrongPrices(), .. SubjectsOfNobody(), .. WeakProwlers(), .. UnfairProwlers(),
        ];

        // Joined by hand so that the failure shows each line in full.
        Assert.True(amiss.Length == 0, string.Join('\n', amiss));
    }

    /// <summary>
    /// A key counts as there only if at least one of its texts is more than white space, so a blank
    /// text is reported as missing.
    /// </summary>
    IEnumerable<string> MissingTexts() =>
        Missing("Texts/en-GB", ContentTexts.KeysOf(content), texts.Where(text => !text.All(string.IsNullOrWhiteSpace)).Select(text => text.Key));

    IEnumerable<string> MissingTemplates()
    {
        // Visuals are named by currencies and by items, but share one folder. The names become
        // file names relative to it, so a template in a subfolder is found only if the content
        // names the subfolder too.
        var visuals = content.Every<DESCRIBABLE_CURRENCY_CONTENT>().Select(each => each.default_visual)
            .Concat(content.Every<DESCRIBABLE_ITEM_CONTENT>().Select(each => each.default_visual));
        var cases = content.Every<LOOTBOX_CONTENT>().Select(each => each.case_prefab);

        return Missing("Templates/Visuals", visuals.Select(name => $"{name}.xml"), FilesIn("Templates/Visuals"))
            .Concat(Missing("Templates/Cases", cases.Select(name => $"{name}.xml"), FilesIn("Templates/Cases")));
    }

    /// <summary>Inside texts, such as prices.</summary>
    IEnumerable<string> MissingCoins()
    {
        const string file = "Data/InlineSprites.xml";
        var coins = content.Every<CASE_COIN_CONTENT>().Select(each => each.Id);
        // Listings without a shop_prefab are left out, so their currency needs no picture on this
        // account.
        var prices = content.Every<PROWLE_LISTING_CONTENT>().Where(listing => listing.shop_prefab != "").Select(listing => listing.price.symbol);

        // The names in the file are wrapped as <sprite=name> to compare them with the result of
        // get_currency_picture, so both must keep the same form.
        return Missing(file, coins.Concat(prices).Select(CURRENCIES.get_currency_picture), NamesIn(file, "name").Select(name => $"<sprite={name}>"));
    }

    IEnumerable<string> MissingProwlers()
    {
        var prowlers = content.Every<PROWLER_CONTENT>().ToList();
        // Pairs each prowler with each expression, so a new EXPRESSION_TYPE asks for one more
        // picture from every prowler. The prefix is both the folder and the start of the file
        // name.
        var faces =
            from prowler in prowlers
            from face in Enum.GetNames<EXPRESSION_FADER.EXPRESSION_TYPE>()
            select $"{prowler.image_prefix}/{prowler.image_prefix}_{face}.svg";

        // A prowler needs three things: an entry in the data file under its Id, an element in
        // tints.svg whose id is its image_prefix, and its faces.
        return Missing("Data/Prowlers/Prowlers.xml", prowlers.Select(prowler => prowler.Id), NamesIn("Data/Prowlers/Prowlers.xml", "prowler_id"))
            .Concat(Missing("Sprites/tints.svg", prowlers.Select(prowler => prowler.image_prefix), NamesIn("Sprites/tints.svg", "id")))
            .Concat(Missing("Sprites/Prowlers", faces, FilesIn("Sprites/Prowlers")));
    }

    /// <summary>Coins say how many of them open their case.</summary>
    IEnumerable<string> WrongPrices() =>
        from listing in content.Every<PROWLE_LISTING_CONTENT>()
        let price = listing.price
        where content.Find<CASE_COIN_CONTENT>(price.symbol) != null
        let key = content.Find<CASE_COIN_CONTENT>(price.symbol)!.get_description_text_id()
        where !texts[key].All(text => text.StartsWith($"{price.amount:N0} ", StringComparison.Ordinal))
        select $"Assets/Texts/en-GB: {key} doesn't begin with its price, {price.amount:N0}";

    /// <summary>
    /// Starts from all subjects except INVALID and takes away those that some prowler has; what
    /// remains would have nobody.
    /// </summary>
    IEnumerable<string> SubjectsOfNobody() =>
        Enum.GetValues<QUESTIONS_STYLE.SUBJECTS>().Except([QUESTIONS_STYLE.SUBJECTS.INVALID])
            .Except(content.Every<PROWLER_CONTENT>().SelectMany(prowler => prowler.subjects))
            .Select(subject => $"prowlers.json: nobody has {subject}");

    /// <summary>Whoever has a subject is strong in it.</summary>
    IEnumerable<string> WeakProwlers() =>
        from prowler in content.Every<PROWLER_CONTENT>()
        from subject in prowler.subjects
        let category = QUESTIONS_STYLE.get_category_index_from_subject(subject.ToString())
        where prowler.get_category_level(category) < 3
        select $"prowlers.json, {prowler.nickname}: {subject} takes a strength of 3 in {category}";

    /// <summary>Nobody is stronger than the others in all.</summary>
    IEnumerable<string> UnfairProwlers() =>
        from prowler in content.Every<PROWLER_CONTENT>()
        let strengths = Enum.GetValues<QUESTIONS_STYLE.QUESTION_CATEGORIES>().SkipLast(1).Select(prowler.get_category_level).ToArray()
        where strengths.Any(strength => strength is < 1 or > 3) || strengths.Sum() != 20
        select $"prowlers.json, {prowler.nickname}: strengths of 1 to 3 that are 20 together, not {string.Join(" + ", strengths)} = {strengths.Sum()}";

    static Dictionary<string, string> ReadTexts(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(assets, "Texts/en-GB", file)), strictly)!;
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"Assets/Texts/en-GB/{file}({fault.LineNumber + 1}): {fault.Message}");
        }
    }

    /// <summary>
    /// Except compares as sets and by exact case: a name wanted twice is reported once, and
    /// "Row.xml" doesn't stand in for "row.xml", even where the file system would accept it.
    /// </summary>
    static IEnumerable<string> Missing(string place, IEnumerable<string> wanted, IEnumerable<string> there) =>
        wanted.Except(there).Select(name => $"Assets/{place} has no {name}");

    /// <summary>
    /// Gives paths relative to the folder, with forward slashes on each platform, since the wanted
    /// names are written that way.
    /// </summary>
    static IEnumerable<string> FilesIn(string folder) =>
        Directory.GetFiles(Path.Combine(assets, folder), "*.*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Path.Combine(assets, folder), file).Replace('\\', '/'));

    /// <summary>
    /// Looks at the attribute on elements of any name and depth, the root included; elements
    /// without it add nothing.
    /// </summary>
    static IEnumerable<string> NamesIn(string file, string attribute) =>
        XDocument.Load(Path.Combine(assets, file)).Descendants().Attributes(attribute).Select(name => name.Value);
}
