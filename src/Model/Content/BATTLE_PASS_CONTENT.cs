using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;

namespace Kelvo.Model.Content;

/// <summary>The pass of the season: its events, and where its premium half is sold.</summary>
public class BATTLE_PASS_CONTENT : ContentObject
{
    public const string CONTENT_ID = "battle_passes.battle_passes";

    public string free_event = "";
    public string premium_event = "";
    public string free_red_stars_event = "";
    public string premium_red_stars_event = "";
    public string start_mail_subject_text_id = "";
    public string start_mail_body_text_id = "";
    public ContentRef<MAIL_PROPERTIES_CONTENT> start_mail_properties;
    public ContentRef<StoreContent> premium_pass_store_ref;
    public ContentRef<PROWLE_LISTING_CONTENT> premium_pass_listing_ref;
    public ContentRef<StoreContent> us_premium_pass_store_ref;
    public ContentRef<PROWLE_LISTING_CONTENT> us_premium_pass_listing_ref;
}

public class MAIL_PROPERTIES_CONTENT : ContentObject
{
    /// <summary>The category that mail of this kind carries.</summary>
    public string category = "";
}

/// <summary>The tokens of the pass. Each pass that the player took part in is one property of this currency.</summary>
public class BATTLE_PASS_TOKEN_CONTENT : DESCRIBABLE_CURRENCY_CONTENT
{
    public const string DATA_PROPERTY_KEY_PREFIX = "data";

    /// <summary>What the player has reached and claimed in one pass.</summary>
    public class BATTLE_PASS_DATA(int player_level_at_start)
    {
        public long tokens;
        public int player_level_at_start = player_level_at_start;
        public List<int> free_rewards_claimed = [];
        public List<int> premium_rewards_claimed = [];

        public static bool is_data_property(CurrencyProperty property) =>
            property.Name.StartsWith(DATA_PROPERTY_KEY_PREFIX + ".", StringComparison.Ordinal);

        public static (string epoch_key, BATTLE_PASS_DATA data) get_epoch_and_data(CurrencyProperty property) =>
            (property.Name[(property.Name.LastIndexOf('.') + 1)..], WireJson.Read<BATTLE_PASS_DATA>(property.Value) ?? new(0));

        public bool is_equal_to(BATTLE_PASS_DATA other) =>
            tokens == other.tokens
            && player_level_at_start == other.player_level_at_start
            && free_rewards_claimed.SequenceEqual(other.free_rewards_claimed)
            && premium_rewards_claimed.SequenceEqual(other.premium_rewards_claimed);
    }
}
