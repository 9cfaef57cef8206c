/*
 * Defines how a row of the question bank is laid out and turns its texts into values that the game
 * can use. A question is a string array indexed by COLUMN. Its CATEGORY text is parsed as one of
 * SUBJECTS, whose number then picks a category from SUBJECT_CATEGORIES; PROWLER_CONTENT uses such
 * a category to find how strong a prowler is. The private subjects table is the single source for
 * both public subject lists, and its rows must keep the order of the enum. Region lookup stands
 * apart and depends on nothing but the code passed in.
 */
using System.Collections.Immutable;
using System.Globalization;

namespace Kelvo.Model.Content;

/// <summary>The vocabulary of the question bank: its columns, categories, subjects and regions.</summary>
public static class QUESTIONS_STYLE
{
    public const string QUESTIONS_PATH = "questions/";
    public const string QUESTION_DATABASE_DEFAULT_FILE_NAME = "questions";
    public const char QUESTION_DELIMITER_CHAR = ',';
    public const char QUESTION_QUOTE_CHAR = '"';
    public const char QUESTION_ID_SEPARATOR = '_';

    /// <summary>
    /// Equals the value of COLUMN.INVALID, which follows the real columns. It is written by hand,
    /// so a new column needs a new count here.
    /// </summary>
    public const int NUM_COLUMNS_PER_QUESTION = 8;
    /// <summary>
    /// The answers must stay side by side in COLUMN: they take positions 2 to 4, both included,
    /// which makes the three of NUM_ANSWERS. The correct one comes first in the row.
    /// </summary>
    public const int FIRST_ANSWER_INDEX = (int)COLUMN.CORRECT_ANSWER;
    public const int LAST_ANSWER_INDEX = (int)COLUMN.INCORRECT_ANSWER_2;
    public const int NUM_ANSWERS = 3;
    public const int QUESTION_DIFFICULTY_INDEX = (int)COLUMN.DIFFICULTY;
    public const int QUESTION_CATEGORY_INDEX = (int)COLUMN.CATEGORY;

    public const int QUESTION_MAX_LENGTH = 60;
    public const int INDIVIDUAL_PROWLE_QUESTION_MAX_LENGTH = 100;
    /// <summary>
    /// Holds the project's marker for an invalid number and not a count of characters, as does the
    /// constant below, so test for it before using either as a bound.
    /// </summary>
    public const int ANSWER_MAX_LENGTH = GLOBAL.INVALID_INT;
    public const int INDIVIDUAL_PROWLE_ANSWER_MAX_LENGTH = GLOBAL.INVALID_INT;

    /// <summary>
    /// The same three levels appear as text here and as numbers below, where the lowest and highest
    /// both belong to the range. Keep the two forms in step.
    /// </summary>
    public const string QUESTION_DIFFICULTY_EASY = "1";
    public const string QUESTION_DIFFICULTY_MEDIUM = "2";
    public const string QUESTION_DIFFICULTY_HARD = "3";
    public const int QUESTION_MIN_DIFFICULTY_LEVEL = 1;
    public const int QUESTION_MAX_DIFFICULTY_LEVEL = 3;
    public const int QUESTION_INVALID_DIFFICULTY_LEVEL = GLOBAL.INVALID_INT;

    public const int NUM_TIMES_TRY_TO_FIND_CATEGORY_NOT_USED_RECENTLY = 100;
    public const float READING_DELAY_FACTOR = 0.05f;
    public const int TTS_SPEECH_SPEED = 50;
    public const int TTS_SPEECH_SPEED_FINAL_ROUND = 55;
    public const bool TTS_SPEECH_REMOVE_COMMAS = true;

    /// <summary>
    /// Both counts leave out the INVALID member and so equal its numeric value, 10 and 30. Nothing
    /// ties them to the enums, so change them along with the members.
    /// </summary>
    public const int NUM_QUESTION_CATEGORIES = 10;
    public const int NUM_QUESTION_SUBJECTS = 30;

    /// <summary>The columns of a question. CATEGORY holds the name of a subject.</summary>
    public enum COLUMN
    {
        ID,
        TITLE,
        CORRECT_ANSWER,
        INCORRECT_ANSWER_1,
        INCORRECT_ANSWER_2,
        DIFFICULTY,
        CATEGORY,
        REGION,
        INVALID,
    }

    public enum PACK_TYPE
    {
        STANDARD,
        FILM_TV,
        SPORTS,
        MUSIC,
        INVALID,
    }

    /// <summary>
    /// Not an index into _ALL_QUESTION_CATEGORIES or the displayed strings: science is 0 here but
    /// stands at position 1 there, and general is 4 here but 0 there. The two orders agree only
    /// from film and TV, at 5, onwards. Some names differ too, such as TV_FILM in the list.
    /// </summary>
    public enum QUESTION_CATEGORIES
    {
        QUESTION_CATEGORY_SCIENCE,
        QUESTION_CATEGORY_SPORT,
        QUESTION_CATEGORY_PEOPLE,
        QUESTION_CATEGORY_MUSIC,
        QUESTION_CATEGORY_GENERAL,
        QUESTION_CATEGORY_FILM_TV,
        QUESTION_CATEGORY_ART_LIT,
        QUESTION_CATEGORY_POP_CULTURE,
        QUESTION_CATEGORY_GEOGRAPHY,
        QUESTION_CATEGORY_HISTORY,
        QUESTION_CATEGORY_INVALID,
    }

    /// <summary>
    /// Member names are matched, capitals included, against the text in a question's CATEGORY
    /// column, so renaming one sends its questions to general knowledge. The numbers index the
    /// lists built from the subjects table: a new member needs a row at the same position, before
    /// INVALID.
    /// </summary>
    public enum SUBJECTS
    {
        ART,
        ASTRONOMY,
        CELEBRITIES,
        FASHION,
        FILM,
        FOOD,
        GEOGRAPHY,
        HISTORY,
        HOBBIES,
        HUMAN_BODY,
        LANGUAGE,
        LITERATURE,
        MEDIA,
        MISCELLANEOUS,
        MONEY,
        MUSIC,
        MYTHOLOGY,
        NATURE,
        NUMBERS,
        POLITICS,
        POP_MUSIC,
        QUOTATIONS,
        RELIGION,
        ROYALTY,
        SCIENCE,
        SPORT,
        TECHNOLOGY,
        THEATRE,
        TRANSPORT,
        TV,
        /// <summary>
        /// Has no row in the table. Its number, 30, lies just past the end of the lists, which is
        /// why get_category_index_from_subject rejects it before indexing.
        /// </summary>
        INVALID,
    }

    /// <summary>The names of the categories in the order in which they are listed, which is not that of the enum.</summary>
    public static readonly ImmutableArray<string> _ALL_QUESTION_CATEGORIES =
    [
        "GENERAL",
        "SCIENCE",
        "SPORT",
        "PEOPLE",
        "MUSIC",
        "TV_FILM",
        "ART",
        "POP_CULTURE",
        "GEOGRAPHY",
        "HISTORY",
    ];

    /// <summary>In the same order.</summary>
    public static readonly ImmutableArray<string> QUESTION_CATEGORY_DISPLAYED_STRINGS =
    [
        "General",
        "Science",
        "Sport",
        "People & Places",
        "Music",
        "Film & TV",
        "Art & Literature",
        "Pop Culture",
        "Geography",
        "History",
    ];

    /// <summary>
    /// One row for each subject except INVALID, in enum order. The first value of a row is not read
    /// when the lists are built, so a misplaced row raises no error but gives subjects the wrong
    /// name and category. This field must also stay above the two lists below, because static
    /// initializers run from top to bottom.
    /// </summary>
    static readonly ImmutableArray<(SUBJECTS subject, string displayed, QUESTION_CATEGORIES category)> subjects =
    [
        (SUBJECTS.ART, "Art", QUESTION_CATEGORIES.QUESTION_CATEGORY_ART_LIT),
        (SUBJECTS.ASTRONOMY, "Astronomy", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.CELEBRITIES, "Celebrities", QUESTION_CATEGORIES.QUESTION_CATEGORY_POP_CULTURE),
        (SUBJECTS.FASHION, "Fashion", QUESTION_CATEGORIES.QUESTION_CATEGORY_POP_CULTURE),
        (SUBJECTS.FILM, "Film", QUESTION_CATEGORIES.QUESTION_CATEGORY_FILM_TV),
        (SUBJECTS.FOOD, "Food", QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL),
        (SUBJECTS.GEOGRAPHY, "Geography", QUESTION_CATEGORIES.QUESTION_CATEGORY_GEOGRAPHY),
        (SUBJECTS.HISTORY, "History", QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY),
        (SUBJECTS.HOBBIES, "Hobbies", QUESTION_CATEGORIES.QUESTION_CATEGORY_SPORT),
        (SUBJECTS.HUMAN_BODY, "Human Body", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.LANGUAGE, "Language", QUESTION_CATEGORIES.QUESTION_CATEGORY_ART_LIT),
        (SUBJECTS.LITERATURE, "Literature", QUESTION_CATEGORIES.QUESTION_CATEGORY_ART_LIT),
        (SUBJECTS.MEDIA, "Media", QUESTION_CATEGORIES.QUESTION_CATEGORY_POP_CULTURE),
        (SUBJECTS.MISCELLANEOUS, "Miscellaneous", QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL),
        (SUBJECTS.MONEY, "Money", QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL),
        (SUBJECTS.MUSIC, "Music", QUESTION_CATEGORIES.QUESTION_CATEGORY_MUSIC),
        (SUBJECTS.MYTHOLOGY, "Mythology", QUESTION_CATEGORIES.QUESTION_CATEGORY_POP_CULTURE),
        (SUBJECTS.NATURE, "Nature", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.NUMBERS, "Numbers", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.POLITICS, "Politics", QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY),
        (SUBJECTS.POP_MUSIC, "Pop Music", QUESTION_CATEGORIES.QUESTION_CATEGORY_MUSIC),
        (SUBJECTS.QUOTATIONS, "Quotations", QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY),
        (SUBJECTS.RELIGION, "Religion", QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY),
        (SUBJECTS.ROYALTY, "Royalty", QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY),
        (SUBJECTS.SCIENCE, "Science", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.SPORT, "Sport", QUESTION_CATEGORIES.QUESTION_CATEGORY_SPORT),
        (SUBJECTS.TECHNOLOGY, "Technology", QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE),
        (SUBJECTS.THEATRE, "Theatre", QUESTION_CATEGORIES.QUESTION_CATEGORY_MUSIC),
        (SUBJECTS.TRANSPORT, "Transport", QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL),
        (SUBJECTS.TV, "TV", QUESTION_CATEGORIES.QUESTION_CATEGORY_FILM_TV),
    ];

    /// <summary>
    /// Indexed by the number of a subject: HUMAN_BODY is 9, and entry 9 is "Human Body".
    /// </summary>
    public static readonly ImmutableArray<string> SUBJECT_DISPLAYED_STRINGS = [.. subjects.Select(row => row.displayed)];

    /// <summary>
    /// Several subjects share one category, so this can't be turned round to find a single subject.
    /// ASTRONOMY, 1, and NATURE, 17, both give science.
    /// </summary>
    public static readonly ImmutableArray<QUESTION_CATEGORIES> SUBJECT_CATEGORIES = [.. subjects.Select(row => row.category)];

    /// <summary>From 0, which everybody knows, to 1. A text that is no number counts as the middle.</summary>
    public static float get_difficulty_fraction(string[] question) =>
        float.TryParse(question[QUESTION_DIFFICULTY_INDEX], CultureInfo.InvariantCulture, out var fraction) ? fraction : 0.5f;

    /// <summary>
    /// Goes through the subject, as the column does not name a category: a row with "FOOD" comes
    /// out as general, one with "THEATRE" as music. The result is never QUESTION_CATEGORY_INVALID,
    /// since unknown text falls back to general. The row must reach at least position 6, or the
    /// indexing throws.
    /// </summary>
    public static QUESTION_CATEGORIES get_category_index(string[] question) =>
        get_category_index_from_subject(question[QUESTION_CATEGORY_INDEX]);

    /// <summary>An unknown subject counts as general knowledge.</summary>
    public static QUESTION_CATEGORIES get_category_index_from_subject(string subject) =>
        StableEnumHelper.TryParse<SUBJECTS>(subject, ignoreCase: false, out var known) && known != SUBJECTS.INVALID
            ? SUBJECT_CATEGORIES[(int)known]
            : QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL;

    /// <summary>The questions that players of a region get.</summary>
    public static string get_question_region(string region_string) => region_string switch
    {
        "GB" or "IE" or "UK" => "UK",
        "US" => "USA",
        "AU" or "NZ" => "AUS",
        _ => "ROW",
    };
}
