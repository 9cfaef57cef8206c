namespace Kelvo.Model.Content;

/// <summary>The stages of the map in the order in which they open.</summary>
public enum STAGE_ID
{
    INVALID = -1,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
}

/// <summary>A city on the map: what it costs to play there and what can be won.</summary>
public class STAGE_CONTENT : ContentObject
{
    /// <summary>Name of its STAGE_ID, in capitals or not.</summary>
    public string stage_id = "";
    public string country = "";
    public string city = "";

    /// <summary>Cash for one head-to-head.</summary>
    public long cost;

    /// <summary>Player XP for one head-to-head.</summary>
    public long xp_awarded;
    public int unlock_level;
    public long xp_to_level_up;

    /// <summary>Cash for each right answer in the cash builder, while this is the highest unlocked stage.</summary>
    public long cash_builder_per_q;
    public ContentRef<PROWLE_LISTING_CONTENT> stage_listing_ref;
    public long base_offer;
    public float reward_multiplier;

    /// <summary>Not open yet. Players stay below the lowest unlock level of all such stages.</summary>
    public bool disabled;
}
