namespace Kelvo.Model.Content;

/// <summary>One of the opponents that the player collects: who it is, what it knows and what beating it gives.</summary>
public class PROWLER_CONTENT : ItemContent
{
    public const string ID_PREFIX = "items.prowlers.";
    public const int PROWLER_MAX_STARS = 7;
    public const int NUM_TOP_SUBJECTS = 3;

    /// <summary>Marks the region that a prowler comes from.</summary>
    public const string REGION_MARK = "X";

    /// <summary>The properties that an owned prowler carries. Flags are "1" and "0".</summary>
    public const string LEVEL_KEY = "level";
    public const string STARS_KEY = "stars";
    public const string RED_STARS_KEY = "red_stars";
    public const string EMPTY_RED_STARS_KEY = "empty_red_stars";
    public const string DAY_LAST_SEEN_KEY = "day_last_seen";
    public const string IS_NEW_KEY = "is_new";
    public const string SEEN_TODAY_COUNT_KEY = "seen_today_count";
    public const string DAY_LAST_CHOSEN_KEY = "day_last_chosen";
    public const string OQS_CHALLENGED_KEY = "oqs_challenged";
    public const string OQS_ACTIVE_SUBJECT_KEY = "oqs_active_subject";
    public const string OQS_LAST_USED_SUBJECT_0_KEY = "oqs_last_used_subject_0";
    public const string OQS_LAST_USED_SUBJECT_1_KEY = "oqs_last_used_subject_1";
    public const string OQS_RESET_EPOCH_KEY = "oqs_reset_epoch";

    public const string TRUE_STRING = "1";
    public const string FALSE_STRING = "0";
    public const string DEFAULT_LEVEL_STRING = "1";

    /// <summary>Stands for a subject that has not been chosen.</summary>
    public const string OQS_INVALID_STRING = "INVALID";

    public enum DAY_OF_WEEK
    {
        MONDAY,
        TUESDAY,
        WEDNESDAY,
        THURSDAY,
        FRIDAY,
        SATURDAY,
        SUNDAY,
    }

    public record OQS_REWARDS(int prowler_stars, int reward_value);

    public string nickname = "";
    public ContentRef<PROWLER_PIECE_CONTENT> prowler_pieces;
    public string image_prefix = "";
    public string uk = "";
    public string usa = "";
    public string australia = "";

    /// <summary>The stars that it has when it is unlocked.</summary>
    public int min_stars;

    public int science;
    public int sport;
    public int music;
    public int general;
    public int film_tv;
    public int art_lit;
    public int pop_culture;
    public int geography;
    public int history;
    public int people;

    /// <summary>What it knows best, strongest first.</summary>
    public QUESTIONS_STYLE.SUBJECTS[] subjects = [];

    public int starting_offer;
    public int headstarts;
    public int xp;
    public int coins;
    public ContentRef<CurrencyContent> event_reward_describe_currency_ref;
    public int event_reward_describe_currency_amount;

    public DAY_OF_WEEK oqs_active_day;
    public ContentRef<CurrencyContent> oqs_base_reward;
    public ContentRef<CurrencyContent> oqs_red_stars_reward;
    public OQS_REWARDS[] oqs_rewards = [];
    public OQS_REWARDS[] oqs_red_star_rewards = [];

    public static bool is_prowler_content(string content_id) => content_id.StartsWith(ID_PREFIX, StringComparison.Ordinal);

    /// <summary>How strong it is in a category: from 1 to 3.</summary>
    public int get_category_level(QUESTIONS_STYLE.QUESTION_CATEGORIES category) => category switch
    {
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_SCIENCE => science,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_SPORT => sport,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_PEOPLE => people,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_MUSIC => music,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_FILM_TV => film_tv,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_ART_LIT => art_lit,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_POP_CULTURE => pop_culture,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_GEOGRAPHY => geography,
        QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_HISTORY => history,
        _ => general,
    };

    /// <summary>The nickname with its article, which may stand smaller on a line of its own.</summary>
    public string get_long_name(bool new_line_after_the, int the_size_percent)
    {
        const string article = "The ";
        var name = nickname.StartsWith(article, StringComparison.Ordinal) ? nickname[article.Length..] : nickname;
        return new_line_after_the ? $"<size={the_size_percent}%>The</size><br>{name}" : article + name;
    }
}
