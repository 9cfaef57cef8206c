namespace Kelvo.Model.Content;

/// <summary>Something that is sold: what it costs, what the buyer gets and when it can be had.</summary>
public class ListingContent : ContentObject
{
    public ListingPrice price = new();
    public ListingOffer offer = new();
    public string? buttonText;

    /// <summary>How often one player may buy it; 0 means without limit.</summary>
    public int purchase_limit;

    /// <summary>The weekdays (UTC) on which it is sold. Empty: it has no schedule.</summary>
    public List<DayOfWeek> schedule = [];
    public ListingPeriod? active_period;

    /// <summary>How long it can be bought after it first became available to the player.</summary>
    public int? active_duration_seconds;
}

public class ListingPrice
{
    public const string TYPE_CURRENCY = "currency";

    public string type = TYPE_CURRENCY;

    /// <summary>Id of the currency that is paid.</summary>
    public string symbol = "";
    public int amount;
}

public class ListingOffer
{
    public List<ObtainedCurrency> obtainCurrency = [];
    public List<ObtainedItem> obtainItems = [];

    public record ObtainedCurrency(ContentRef<CurrencyContent> symbol, int amount);

    public record ObtainedItem(ContentRef<ItemContent> contentId);
}

/// <summary>A span of time in UTC; the end is the first moment that no longer belongs to it.</summary>
public record ListingPeriod(DateTime start, DateTime end);
