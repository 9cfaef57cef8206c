/*
 * Builds the set of text keys that the loaded content calls for. Some keys come ready from the
 * content objects, others are put together from a stem in a data file or a constant and a fixed
 * ending. KeysOf joins all sources and drops repeats; CalendarKeys and EventKeys supply the parts
 * for calendars and events.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>The keys of all texts that the game looks up for its content.</summary>
public static class ContentTexts
{
    internal const string LeagueResult = "LEAGUE_MAIL_SUBJECT";
    internal const string LeaguePromotion = "LEAGUE_MAIL_PROMOTION";
    internal const string LeagueStay = "LEAGUE_MAIL_STAY";
    internal const string LeagueDemotion = "LEAGUE_MAIL_DEMOTION";
    /// <summary>
    /// Unlike the league keys, which are whole, this and the next are stems: KeysOf makes
    /// FORGOTTEN_MAIL_SUBJECT and FORGOTTEN_MAIL_BODY from this one.
    /// </summary>
    internal const string Forgotten = "FORGOTTEN_MAIL";
    internal const string ForgottenGoals = "FORGOTTEN_GOALS_MAIL";

    internal const string SubjectEnding = "_SUBJECT";
    internal const string TitleEnding = "_TITLE";
    internal const string BodyEnding = "_BODY";

    /// <summary>
    /// These endings have no leading underscore, because EventKeys puts it in; the constants above
    /// carry their own.
    /// </summary>
    static readonly string[] effectEndings = ["TITLE", "SUBTITLE", "BODY", "TYPE", "INFO_TITLE", "INFO_BODY"];
    static readonly string[] milestoneEndings = ["TITLE", "SUBTITLE", "BODY"];

    public static IEnumerable<string> KeysOf(GameContent content)
    {
        var described = content.All.Values.OfType<IDESCRIBABLE_CONTENT>()
            .SelectMany(each => new[] { each.get_default_name_text_id(), each.get_description_text_id() });
        var listings = content.Every<PROWLE_LISTING_CONTENT>()
            .SelectMany(each => new[] { each.get_name_text_id(), each.get_desc_text_id() });
        var goals = content.Every<ACHIEVEMENT_CONTENT>()
            .SelectMany(each => new[] { each.name_text_id, each.description_text_id });
        // Throws unless there is exactly one battle pass content.
        var pass = content.The<BATTLE_PASS_CONTENT>();

        return described.Concat(listings).Concat(goals)
            .Concat([pass.start_mail_subject_text_id, pass.start_mail_body_text_id])
            .Concat([LeagueResult, LeaguePromotion, LeagueStay, LeagueDemotion])
            .Concat(new[] { Forgotten, ForgottenGoals }.SelectMany(each => new[] { each + SubjectEnding, each + BodyEnding }))
            .Concat(content.Calendars.Keys.SelectMany(CalendarKeys))
            .Concat(EventKeys(content.Events))
            .Concat(content.Feasts.Values.SelectMany(each => new[] { each.Key + TitleEnding, each.Key + BodyEnding }))
            .Distinct();
    }

    internal static string[] CalendarKeys(string calendar)
    {
        // The invariant culture keeps keys the same on every machine; Turkish rules, for one,
        // would turn "i" into a dotted capital.
        var key = calendar.ToUpperInvariant();
        return [key + "_TITLE", key + "_TAB", key + "_DESCRIPTION"];
    }

    static IEnumerable<string> EventKeys(EventTable events)
    {
        // The rush has a row type of its own, so both are cut down to key and rule and then
        // treated alike. Each gives five keys: three from its stem, and two that its rule already
        // holds whole.
        var milestones = events.MilestonesInTurn.Values.Select(each => (each.Key, each.Rule))
            .Append((events.RedStarRush.Key, events.RedStarRush.Rule));

        return events.Effects.Values.SelectMany(each => effectEndings.Select(ending => $"{each.Key}_{ending}"))
            .Concat(milestones.SelectMany(each =>
                milestoneEndings.Select(ending => $"{each.Key}_{ending}").Append(each.Rule.text_ls).Append(each.Rule.value_ls)));
    }
}
