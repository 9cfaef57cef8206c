namespace Kelvo.Model.Cloud;

public record DAILY_REWARDS_RESPONSE
{
    public enum RESPONSE_CODE
    {
        SUCCESS,
        FAILED,
    }

    /// <summary>A row of days, each with a reward. Its times are seconds in the player's own time zone.</summary>
    public record CALENDAR
    {
        public const uint NO_EXPIRY_EPOCH = uint.MaxValue;
        public const uint NO_COMPLETED_EPOCH = uint.MaxValue;

        public record DAY(string reward, int quantity, DAY.RARITY rarity)
        {
            public enum RARITY
            {
                COMMON,
                UNCOMMON,
                RARE,
                EPIC,
                LEGENDARY,
            }

            /// <summary>What its cash was multiplied by when it was paid; nothing before.</summary>
            public float? paid_cash_scale_factor;
        }

        // Each is the key of a text, followed by its arguments.
        public List<string> title_text_id_and_args = [];
        public List<string> tab_text_id_and_args = [];
        public List<string> description_text_id_and_args = [];

        public bool just_claimed;
        public int num_days_claimed;
        public uint local_expiry_epoch = NO_EXPIRY_EPOCH;
        public uint local_completed_epoch = NO_COMPLETED_EPOCH;
        public string id = "";
        public List<DAY> days = [];

        public bool expires => local_expiry_epoch != NO_EXPIRY_EPOCH;
        public bool completed => local_completed_epoch != NO_COMPLETED_EPOCH;

        /// <summary>The last claimed day; INVALID_INDEX once the calendar has been complete for more than a day.</summary>
        /// <param name="local_now">The device's time in the player's own time zone, in seconds since 1970.</param>
        public int today_day_index(long local_now) =>
            completed && local_completed_epoch + GLOBAL.SECONDS_PER_DAY < local_now
                ? GLOBAL.INVALID_INDEX
                : GLOBAL.FINAL_INDEX(num_days_claimed);
    }

    public List<CALENDAR> calendars = [];
    public RESPONSE_CODE code;
}
