/*
 * Keeps a prowler's figures in one float array with a place for each FIELD, and turns them into
 * titles and texts for a list. The enum value is the index into both the figures and the table of
 * titles and writers, so the three must stay in step. Rates and averages are stored as they are
 * given, not worked out from the other figures.
 */
using System.Collections.Immutable;

namespace Kelvo.Game;

/// <summary>What a prowler has done in all its rounds, with the titles under which that is listed.</summary>
public class PROWLER_DATA : BASE_STATS_DATA
{
    /// <summary>
    /// INVALID_FIELD stands last, so its value, 20, is the number of real fields before it. A new
    /// field goes ahead of it, with a row at the same position in the table.
    /// </summary>
    public const int NUM_FIELDS = (int)FIELD.INVALID_FIELD;

    // In the order of the fields. Two are only there to count others with.
    static readonly ImmutableArray<(string title, Func<float, string> write)> fields =
    [
        ("Appearances", as_string),
        ("Total Wins", as_string),
        ("Total Losses", as_string),
        ("Total Win Rate", as_percentage_string),
        ("Head to Head Wins", as_string),
        ("Head to Head Losses", as_string),
        ("Head to Head Win Rate", as_percentage_string),
        ("Final Prowle Wins", as_string),
        ("Final Prowle Losses", as_string),
        ("Final Prowle Win Rate", as_percentage_string),
        ("", as_nothing),
        ("Best Final Prowle", as_steps),
        ("Worst Final Prowle", as_steps),
        ("Highest Offer", as_cash_value_string),
        ("Biggest Loss", as_cash_value_string),
        ("Total Lost", as_cash_value_string),
        ("Average Loss", as_cash_value_string),
        ("Total Correct Answers", as_string),
        ("Correct Percentage", as_percentage_string),
        ("", as_nothing),
    ];

    string prowler_id;

    public PROWLER_DATA(string id) => (prowler_id, data) = (id, new float[NUM_FIELDS]);

    public enum FIELD
    {
        TOTAL_APPEARANCES,
        TOTAL_WINS,
        TOTAL_LOSSES,
        TOTAL_WIN_RATE,
        INDIVIDUAL_PROWLES_WON,
        INDIVIDUAL_PROWLES_LOST,
        INDIVIDUAL_PROWLES_WIN_RATE,
        FINAL_PROWLES_WON,
        FINAL_PROWLES_LOST,
        FINAL_PROWLES_WIN_RATE,
        FINAL_PROWLES_NUMBER,
        HIGHEST_FINAL_PROWLE_STEPS,
        LOWEST_FINAL_PROWLE_STEPS,
        HIGHEST_OFFER,
        BIGGEST_FINAL_PROWLE_LOSS,
        TOTAL_CASH_LOST,
        AVERAGE_LOSS,
        TOTAL_CORRECT_ANSWERS,
        CORRECT_ANSWER_PERCENTAGE,
        TOTAL_ANSWERS,
        INVALID_FIELD,
    }

    public string get_prowler_id() => prowler_id;

    /// <summary>
    /// The figures are copied into a new array, so later changes to one prowler don't show in the
    /// other.
    /// </summary>
    public void copy_values_from(PROWLER_DATA other) => (prowler_id, data) = (other.prowler_id, [.. other.data]);

    public void set_data_value(FIELD field, float new_value) => data[(int)field] = new_value;

    /// <summary>
    /// INVALID_FIELD is out of range here and throws, whereas the title and the text answer it with
    /// an empty string.
    /// </summary>
    public float get_data_value(FIELD field) => data[(int)field];

    public static string get_data_title(FIELD field) => field < FIELD.INVALID_FIELD ? fields[(int)field].title : "";

    public string get_data_value_string(FIELD field) => field < FIELD.INVALID_FIELD ? fields[(int)field].write(get_data_value(field)) : "";

    static string as_nothing(float value) => "";

    /// <summary>
    /// The fraction is cut off before the ending is chosen: 1.9 counts as 1 and takes " Step", 0
    /// takes " Steps".
    /// </summary>
    static string as_steps(float value) => as_value_string(value, " Step", " Steps");
}
