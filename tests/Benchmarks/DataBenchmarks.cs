/*
 * Times the comparison of two JSON texts of one large player document, and the writing of a
 * thousand amounts in each of two formats. Run builds the document, writes it to text, changes
 * three values in it and writes it again, so the timed part gets finished strings only.
 */
using System.Text.Json.Nodes;
using Kelvo.Model;
using Kelvo.Model.Cloud;

namespace Kelvo.Benchmarks;

/// <summary>What happens to the player's data while a frame waits for it.</summary>
static class DataBenchmarks
{
    public static void Run()
    {
        var document = MakeDocument();
        var before = document.ToJsonString(WireJson.Options);
        // The text before must exist already, because the same document is changed: coins go from
        // 1 to 5, the level of prowler 300 from 20 to 99, and question_600 from 0 to 100.
        document["coins"] = 5;
        document["prowlers"]![300]!["level"] = 99;
        document["questions_seen"]!["question_600"] = 100;
        var after = document.ToJsonString(WireJson.Options);

        Measure.Run($"Difference of a document of {before.Length / 1000} KB", 1, () => DocumentDifference.Between(before, after));

        // The long factor keeps the product from overflowing an int: the last amount is 999 *
        // 98,765,432, about 98.7 billion.
        Measure.Run("1,000 compact amounts", 1, () => Repeat(i => BASE_UTILITIES.get_divided_amount_with_commas_and_suffix(i * 98_765_432L, 2)));
        Measure.Run("1,000 grouped amounts", 1, () => Repeat(i => BASE_UTILITIES.get_string_with_thousand_separators(i * 98_765L)));
    }

    static void Repeat(Func<int, string> write)
    {
        for (var i = 0; i < 1_000; i++)
            write(i);
    }

    static JsonObject MakeDocument()
    {
        var document = new JsonObject { ["coins"] = 1, ["name"] = "Player" };
        var prowlers = new JsonArray();
        var questions = new JsonObject();

        for (var i = 0; i < 880; i++)
            prowlers.Add(new JsonObject { ["id"] = $"items.prowlers.{i}", ["level"] = i % 40, ["won"] = "2026-01-05T12:00:00Z", ["share"] = i / 7.0 });

        for (var i = 0; i < 1_200; i++)
            questions[$"question_{i}"] = i % 100;

        document["prowlers"] = prowlers;
        document["questions_seen"] = questions;
        return document;
    }
}
