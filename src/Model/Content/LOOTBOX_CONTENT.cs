namespace Kelvo.Model.Content;

/// <summary>A case: opening it draws one reward from each of its three groups.</summary>
public class LOOTBOX_CONTENT : DESCRIBABLE_ITEM_CONTENT
{
    public const string ID_PREFIX = "items.describable_items.lootboxes";

    public const int LEFT = 0;
    public const int MIDDLE = 1;
    public const int RIGHT = 2;

    /// <summary>The properties that an owned case carries.</summary>
    public const string UNLOCK_TS_PROPERTY_KEY = "UNLOCK_TS";
    public const string UNLOCK_SLOT_INDEX_PROPERTY_KEY = "UNLOCK_SLOT_INDEX";

    public ContentRef<LOOTBOX_REWARD_GROUP_CONTENT>[] rewards = [];

    /// <summary>Address of the template that shows the case while it opens.</summary>
    public string case_prefab = "";
    public bool show_info_button;
}

/// <summary>One column of a case: the rewards of which one is drawn.</summary>
public class LOOTBOX_REWARD_GROUP_CONTENT : DESCRIBABLE_ITEM_CONTENT
{
    public enum INFO_FORMATS
    {
        ROWS,
        TILES,
    }

    public INFO_FORMATS format;
    public string heading_text_id = "";
    public bool use_rarity_as_name;
    public bool display_range;
    public REWARD[] rewards = [];

    public int total_frequency => rewards.Sum(reward => reward.frequency);

    /// <summary>The lowest and the highest amount, when all rewards give the same thing; false when they don't.</summary>
    public bool get_range(out long lowest, out long highest)
    {
        lowest = highest = 0;
        if (rewards.Length == 0)
            return false;

        lowest = highest = rewards[0].amount;
        foreach (var reward in rewards.Reverse())
        {
            if (reward.item_reward != rewards[0].item_reward || reward.currency_reward != rewards[0].currency_reward)
                return false;

            lowest = Math.Min(lowest, reward.amount);
            highest = Math.Max(highest, reward.amount);
        }

        return true;
    }
}

/// <summary>A slot for one prowler's red stars, as cases give it.</summary>
public class RED_STAR_CONTENT : DESCRIBABLE_ITEM_CONTENT
{
    public const string ID_PREFIX = "items.describable_items.red_star";
    public const string EMPTY_RED_STARS_PROPERTY_KEY = "empty_red_stars";

    public ContentRef<PROWLER_CONTENT> prowler;
    public int value;

    public static bool is_red_star_content(string content_id) => content_id.StartsWith(ID_PREFIX, StringComparison.Ordinal);
}
