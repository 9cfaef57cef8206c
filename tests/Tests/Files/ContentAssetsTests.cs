using System.Text.Json;
using System.Xml.Linq;
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Content;

namespace Kelvo.Tests.Files;

/// <summary>What the service gives and sells needs texts and pictures, of which the service knows nothing.</summary>
public class ContentAssetsTests
{
    static readonly GameContent content = new();
    static readonly string assets = Path.Combine(Repository.Root, "Assets");

    static readonly JsonSerializerOptions strictly = new() { AllowDuplicateProperties = false };

    readonly ILookup<string, string> texts = FilesIn("Texts/en-GB").SelectMany(ReadTexts).ToLookup(text => text.Key, text => text.Value);

    /// <summary>Whoever adds something reads here, line by line, what is still to be made.</summary>
    [Fact]
    public void Everything_has_its_texts_and_pictures()
    {
        string[] missing = [.. MissingTexts(), .. MissingTemplates(), .. MissingCoins(), .. MissingProwlers()];
        Assert.True(missing.Length == 0, string.Join('\n', missing));
    }

    [Fact]
    public void No_text_is_written_twice() => Assert.Equal([], texts.Where(text => text.Count() > 1).Select(text => text.Key));

    IEnumerable<string> MissingTexts() =>
        Missing("Texts/en-GB", ContentTexts.KeysOf(content), texts.Where(text => !text.All(string.IsNullOrWhiteSpace)).Select(text => text.Key));

    static IEnumerable<string> MissingTemplates()
    {
        var visuals = content.Every<DESCRIBABLE_CURRENCY_CONTENT>().Select(each => each.default_visual)
            .Concat(content.Every<DESCRIBABLE_ITEM_CONTENT>().Select(each => each.default_visual));
        var cases = content.Every<LOOTBOX_CONTENT>().Select(each => each.case_prefab);

        return Missing("Templates/Visuals", visuals.Select(name => $"{name}.xml"), FilesIn("Templates/Visuals"))
            .Concat(Missing("Templates/Cases", cases.Select(name => $"{name}.xml"), FilesIn("Templates/Cases")));
    }

    /// <summary>Inside texts, such as prices.</summary>
    static IEnumerable<string> MissingCoins()
    {
        const string file = "Data/InlineSprites.xml";
        var coins = content.Every<CASE_COIN_CONTENT>().Select(each => each.Id);
        var prices = content.Every<PROWLE_LISTING_CONTENT>().Where(listing => listing.shop_prefab != "").Select(listing => listing.price.symbol);

        return Missing(file, coins.Concat(prices).Select(CURRENCIES.get_currency_picture), NamesIn(file, "name").Select(name => $"<sprite={name}>"));
    }

    static IEnumerable<string> MissingProwlers()
    {
        var prowlers = content.Every<PROWLER_CONTENT>().ToList();
        var faces =
            from prowler in prowlers
            from face in Enum.GetNames<EXPRESSION_FADER.EXPRESSION_TYPE>()
            select $"{prowler.image_prefix}/{prowler.image_prefix}_{face}.svg";

        return Missing("Data/Prowlers/Prowlers.xml", prowlers.Select(prowler => prowler.Id), NamesIn("Data/Prowlers/Prowlers.xml", "prowler_id"))
            .Concat(Missing("Sprites/tints.svg", prowlers.Select(prowler => prowler.image_prefix), NamesIn("Sprites/tints.svg", "id")))
            .Concat(Missing("Sprites/Prowlers", faces, FilesIn("Sprites/Prowlers")));
    }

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

    static IEnumerable<string> Missing(string place, IEnumerable<string> wanted, IEnumerable<string> there) =>
        wanted.Except(there).Select(name => $"Assets/{place} has no {name}");

    static IEnumerable<string> FilesIn(string folder) =>
        Directory.GetFiles(Path.Combine(assets, folder), "*.*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Path.Combine(assets, folder), file).Replace('\\', '/'));

    static IEnumerable<string> NamesIn(string file, string attribute) =>
        XDocument.Load(Path.Combine(assets, file)).Descendants().Attributes(attribute).Select(name => name.Value);
}
