/*
 * Gives names to fixed values, so that code can say what a number or text is for. The values are
 * compile-time constants, which lets them serve as defaults, case labels and attribute arguments,
 * but also means that code in another assembly keeps the old value until it is compiled again.
 * Several are derived from others, so changing a base value such as MIN_INT or KB_PER_MB also
 * changes what is built on it.
 */
namespace Kelvo.Model;

public static partial class GLOBAL
{
    // "Nothing there", for each kind of number. A search that finds nothing answers INVALID_INDEX, never -1.
    public const int MAX_INT = int.MaxValue;
    public const int MIN_INT = int.MinValue;
    /// <summary>
    /// Shares its value with MIN_INT, so a real result of that size can't be told from a missing
    /// one. Zero stays free for real use: F2P_USER_DATA starts its UTC offset with this value, as
    /// an offset of 0 hours is a valid one.
    /// </summary>
    public const int INVALID_INT = MIN_INT;
    /// <summary>
    /// Negative, so the test for &gt;= 0 that QUESTION_PACK_DATA makes rejects it. Array.IndexOf
    /// answers -1 and has to be translated, as get_question_index does.
    /// </summary>
    public const int INVALID_INDEX = INVALID_INT;
    /// <summary>
    /// The largest value here, not the smallest as with the signed kinds, because the smallest uint
    /// is 0.
    /// </summary>
    public const uint INVALID_UINT = uint.MaxValue;
    public const long MAX_LONG = long.MaxValue;
    public const long MIN_LONG = long.MinValue;
    public const long INVALID_LONG = MIN_LONG;
    public const float MAX_FLOAT = float.MaxValue;
    /// <summary>
    /// The most negative finite float, not the smallest one above zero.
    /// </summary>
    public const float MIN_FLOAT = float.MinValue;
    /// <summary>
    /// Equals itself, so == finds it, which would not work with NaN.
    /// </summary>
    public const float INVALID_FLOAT = MIN_FLOAT;

    // Counts and positions
    public const int ZERO = 0;
    /// <summary>
    /// A long, so that a variable declared with var from it can sum beyond the range of an int.
    /// </summary>
    public const long ZERO_L = 0;
    public const int ONE_HUNDRED = 100;
    public const int ONE_THOUSAND = 1_000;
    public const int ONE_HUNDRED_THOUSAND = 100_000;
    public const int ONE_MILLION = 1_000_000;
    /// <summary>
    /// Indices count from 0 and the item counts below from 1: the element at THIRD_INDEX, 2, exists
    /// only if there are at least THREE_ITEMS, 3.
    /// </summary>
    public const int FIRST_INDEX = 0;
    public const int SECOND_INDEX = 1;
    public const int THIRD_INDEX = 2;
    public const int FOURTH_INDEX = 3;
    public const int FIFTH_INDEX = 4;
    public const int SIXTH_INDEX = 5;
    public const int SEVENTH_INDEX = 6;
    public const int NO_ITEMS = 0;
    public const int ONE_ITEM = 1;
    public const int TWO_ITEMS = 2;
    public const int THREE_ITEMS = 3;
    public const int FOUR_ITEMS = 4;
    public const int FIVE_ITEMS = 5;
    public const int TEN_ITEMS = 10;
    public const int ONE_PERCENT = 1;
    /// <summary>
    /// Percentages run to 100, while the fractions below run to 1; mixing them is wrong by a factor
    /// of 100.
    /// </summary>
    public const int FULL_PERCENT = 100;
    /// <summary>
    /// As the result of a comparison, a negative number puts the first operand before the second.
    /// </summary>
    public const int SORT_ASCENDING_LESS_THAN = -1;
    public const int SORT_ASCENDING_GREATER_THAN = 1;
    public const int SORT_EQUAL = 0;

    // Time
    public const int ZERO_SECONDS = 0;
    public const int ONE_SECOND = 1;
    public const int TWO_SECONDS = 2;
    public const int THREE_SECONDS = 3;
    public const int MILLIS_PER_SECOND = 1_000;
    public const int SECONDS_PER_MINUTE = 60;
    public const int MINUTES_PER_HOUR = 60;
    public const int HOURS_PER_DAY = 24;
    public const int DAYS_PER_WEEK = 7;
    public const int SECONDS_PER_HOUR = SECONDS_PER_MINUTE * MINUTES_PER_HOUR;
    /// <summary>
    /// 86,400. Multiplied as an int it overflows beyond 24,855 days, and in milliseconds beyond 24
    /// days, so longer spans need a long.
    /// </summary>
    public const int SECONDS_PER_DAY = SECONDS_PER_HOUR * HOURS_PER_DAY;
    public const float DEFAULT_TIME_SCALE = 1;
    public const float SHORT_FRAME_DELAY = 0.1f;

    // Memory
    public const int BITS_PER_BYTE = 8;
    public const int KB_PER_MB = 1_024;
    public const int MB_PER_GB = 1_024;
    public const int BYTES_PER_KB = 1_024;
    public const int BYTES_PER_MB = BYTES_PER_KB * KB_PER_MB;
    /// <summary>
    /// 1,073,741,824 still fits an int, but twice that doesn't; sizes from 2 GB on need a long.
    /// </summary>
    public const int BYTES_PER_GB = BYTES_PER_MB * MB_PER_GB;

    // Fractions, looks and movement
    public const float ZERO_F = 0;
    /// <summary>
    /// Divisors go under the value and fractions are multiplied with it: x / 4 equals x * 0.25.
    /// Being floats, they keep the remainder of an int, so 5 / HALF_DIVISOR is 2.5.
    /// </summary>
    public const float QUARTER_DIVISOR = 4;
    public const float HALF_DIVISOR = 2;
    public const float ZERO_FRACTION = 0;
    public const float ONE_QUARTER_FRACTION = 0.25f;
    /// <summary>
    /// The f makes this a float division; 1 / 3 between ints would give 0.
    /// </summary>
    public const float ONE_THIRD = 1 / 3f;
    public const float HALF_FRACTION = 0.5f;
    public const float TWO_THIRDS = 2 / 3f;
    public const float THREE_QUARTERS_FRACTION = 0.75f;
    public const float FULL_FRACTION = 1;
    public const float DEFAULT_SCALE = 1;
    public const float NO_ALPHA = 0;
    public const float FULL_ALPHA = 1;
    public const float ZERO_ROTATION_DEGREES = 0;
    public const float FULL_ROTATION_DEGREES = 360;
    /// <summary>
    /// Here -1 is a value with its own meaning, not a failed search, which would be INVALID_INDEX.
    /// </summary>
    public const int ANIMATION_ANY_LAYER = -1;
    public const int ANIMATION_DEFAULT_LAYER = 0;
    public const float ANIMATOR_DEFAULT_SPEED = 1;
    public const float ANIMATOR_DOUBLE_SPEED = 2;
    public const float ANIMATOR_HOLD_FRAME_SPEED = 0;

    // Single characters
    public const char NEW_LINE_CHARACTER = '\n';
    public const char CARRIAGE_RETURN_CHARACTER = '\r';
    public const char DOT_CHARACTER = '.';
    public const char SPACE_CHARACTER = ' ';
    public const char QUESTION_MARK_CHAR = '?';
    public const char EXCLAMATION_MARK_CHAR = '!';
    public const char COLON_CHAR = ':';
    public const char COMMA_CHAR = ',';
    public const char UNDERSCORE_CHAR = '_';

    // Texts
    public const string EMPTY_STRING = "";
    public const string SPACE_STRING = " ";
    /// <summary>
    /// A single line feed on every platform, unlike Environment.NewLine, which is two characters on
    /// Windows.
    /// </summary>
    public const string NEW_LINE_STRING = "\n";
    public const string CARRIAGE_RETURN_STRING = "\r";
    public const string DOT_STRING = ".";
    public const string COMMA_STRING = ",";
    public const string COLON_STRING = ":";
    public const string QUESTION_MARK_STRING = "?";
    public const string UNDERSCORE_STRING = "_";
    public const string DASH_STRING = "-";
    public const string SLASH_STRING = "/";
    public const string ASTERISK_STRING = "*";
    public const string PLUS_STRING = "+";
    public const string EQUALS_STRING = "=";
    public const string PERCENTAGE_STRING = "%";
    public const string TIMES_STRING = "×";
    public const string OPEN_PARENTHESIS_STRING = "(";
    public const string CLOSE_PARENTHESIS_STRING = ")";
    public const string ZERO_STRING = "0";
    public const string ONE_STRING = "1";
    public const string OK_STRING = "OK";
    public const string GBP_SYMBOL = "£";
    public const string DOLLAR_SYMBOL = "$";
    public const string STYLE_BOLD_START_STRING = "<b>";
    public const string STYLE_BOLD_END_STRING = "</b>";
    public const string SINGLE_ITEM_FORMAT_STRING = "{0}";
    public const string UNTAGGED_STRING = "Untagged";
    public const string SD_SUFFIX_STRING = "@SD";
    public const string ANDROID_VERSION_NUMBER_SUFFIX = "g";

    // Regions
    public const string REGION_GB_STRING = "GB";
    public const string REGION_UK_STRING = "UK";
    public const string REGION_US_STRING = "US";
    public const string REGION_IE_STRING = "IE";
    public const string REGION_AU_STRING = "AU";
    public const string REGION_NZ_STRING = "NZ";
    public const string REGION_ROW_STRING = "ROW";

    // References to localised texts
    public const string NON_TEXT_ID_PREFIX = "/";
    public const string TEXT_ID_AND_ARGUMENTS_PREFIX = "~!";

    // JSON, and the four operations of a partial update
    public const string EMPTY_JSON_STRING = "\"\"";
    public const string EMPTY_JSON_OBJECT = "{}";
    public const string EMPTY_JSON_ARRAY = "[]";
    /// <summary>
    /// The four names match the fields of MONGODB_UPDATE.
    /// </summary>
    public const string SET_OP = "set";
    public const string UNSET_OP = "unset";
    public const string PUSH_OP = "push";
    public const string SLICE_OP = "slice";

    // Build switches
    public const string DEBUG_PRINT_CONDITIONAL_DEFINE_NAME = "DEBUG";
    /// <summary>
    /// The same symbol decides IS_DEVELOPMENT_BUILD.
    /// </summary>
    public const string ASSERTIONS_CONDITIONAL_DEFINE_NAME = "DEVELOPMENT_BUILD";
}
