namespace Kelvo.Model.Player;

/// <summary>How far a goal has come.</summary>
public class ACHIEVEMENT_SAVE_DATA
{
    public string content_id = "";

    /// <summary>The levels that were claimed.</summary>
    public int level;
    public long progress;

    /// <summary>When the latest of them was, in seconds since 1970.</summary>
    public long claimed_epoch;

    public ACHIEVEMENT_SAVE_DATA()
    {
    }

    public ACHIEVEMENT_SAVE_DATA(string content_id) => this.content_id = content_id;
}

/// <summary>The player's record against one prowler.</summary>
public class PROWLER_GAME_STATS
{
    public string? id;
    public long highest_offer;
    public int appears_the_prowle;
    public int appears_the_final_prowle;
    public int wins_the_prowle;
    public int wins_the_final_prowle;
    public DateTime date_unlocked;
}

/// <summary>When a special offer came and when it was last shown. The minimum date means never.</summary>
public class SPECIAL_OFFER_DATA
{
    public string? listing_id;
    public DateTime first_available;
    public DateTime last_shown;
}

/// <summary>A prowler's part in the shootout.</summary>
public class OQS_PLAYER_DATA
{
    public string? prowler_id;
    public bool prowler_available;
    public bool challenged;
}
