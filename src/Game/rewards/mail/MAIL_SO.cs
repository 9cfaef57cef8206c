using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the mailbox writes around the letters.</summary>
public class MAIL_SO
{
    public LocalisedText expires_in_localized_string = null!;

    /// <summary>With day, month and year.</summary>
    public LocalisedText date_localized_string = null!;
    public LocalisedText rewards_header_localized_string = null!;
    public LocalisedText claim_button_localized_string = null!;

    /// <summary>For the rows, which have a header above the time.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<MAIL_ITEM.TIME_DURATION, LocalisedText> time_duration_localised_strings = new();

    /// <summary>For an open letter.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<MAIL_ITEM.TIME_DURATION, LocalisedText> expires_in_time_duration_localised_strings = new();
}
