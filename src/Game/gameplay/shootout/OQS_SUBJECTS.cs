namespace Kelvo.Game;

/// <summary>A prowler has three subjects. From one question to the next it takes another one.</summary>
public static class OQS_SUBJECTS
{
    const int MAX_NUM_USED_SUBJECTS = 2;

    /// <summary>How often the subject comes back that was asked about longer ago.</summary>
    const float OLDER_SUBJECT_PROBABILITY = 19f / 29;

    /// <summary>For a prowler that has not been challenged yet: later the service knows what comes next. All day it is the same.</summary>
    public static string select_challenge_category(string[] subjects) =>
        subjects[BASE_UTILITIES.get_current_epoch() / GLOBAL.SECONDS_PER_DAY % subjects.Length];

    /// <param name="used">The last two subjects, the older one first.</param>
    /// <param name="taken">What other prowlers of the same day ask about.</param>
    public static string select_next_challenge_category(string[] subjects, string today, string[] used, IEnumerable<string> taken)
    {
        // One that was not used lately stands where today's would.
        string[] order = [.. used, today];
        var others = subjects.Except([today, .. taken])
            .OrderBy(subject => Array.IndexOf(order, used.Contains(subject) ? subject : today))
            .ToArray();

        return others switch
        {
            [] => today,
            [var only] => only,
            [var older, var newer, ..] => UTILITIES.get_random_bool(OLDER_SUBJECT_PROBABILITY) ? older : newer,
        };
    }

    /// <returns>The last two again.</returns>
    public static string[] add_used_subject(string[] used, string today)
    {
        string[] known = [.. used.Except(["", PROWLER_CONTENT.OQS_INVALID_STRING]), today];
        return known.Length < MAX_NUM_USED_SUBJECTS ? [today, PROWLER_CONTENT.OQS_INVALID_STRING] : known[^MAX_NUM_USED_SUBJECTS..];
    }
}
