namespace Kelvo.Model.Content;

/// <summary>A listing as the shop shows it: where it stands, and with which tile and texts.</summary>
public class PROWLE_LISTING_CONTENT : ListingContent
{
    public ContentRef<SHOP_SECTION_CONTENT> section;

    /// <summary>The listing that this one is another price of. Empty: it stands by itself.</summary>
    public ContentRef<PROWLE_LISTING_CONTENT> group_under;

    /// <summary>The stage for which it is sold; INVALID means every stage.</summary>
    public STAGE_ID stage_id = STAGE_ID.INVALID;
    public int sort;

    /// <summary>Address of the template of its tile.</summary>
    public string shop_prefab = "";
    public string name_text_id = "";
    public string desc_text_id = "";

    public string get_name_text_id() => (name_text_id != "" ? name_text_id : Id).ToUpperInvariant();
    public string get_desc_text_id() => (desc_text_id != "" ? desc_text_id : Id + "_DESC").ToUpperInvariant();
}

/// <summary>A part of the shop with a title of its own.</summary>
public class SHOP_SECTION_CONTENT : ContentObject, IDESCRIBABLE_CONTENT
{
    /// <summary>Address of the template of its title row.</summary>
    public string title_prefab = "";
    public string default_name_text_id = "";
    public int sort;

    public ContentObject content_object => this;
    public string get_default_visual() => title_prefab;
    public string get_specified_default_name_text_id() => default_name_text_id;
}

/// <summary>A listing that is offered to one player at a time, until it runs out.</summary>
public class SPECIAL_OFFER_LISTING_CONTENT : ListingContent
{
    public int multiplier;

    /// <summary>When it ends, in seconds after the midnight (UTC) before it began.</summary>
    public int special_offer_seconds;
}

/// <summary>What a special offer really gives. Its id is that of the first item which the listing names.</summary>
public class SPECIAL_OFFER_REWARD_CONTENT : ItemContent
{
    public List<ListingOffer.ObtainedCurrency> obtainCurrency = [];
    public List<ListingOffer.ObtainedItem> obtainItems = [];
}

/// <summary>What pieces are worth that a prowler no longer needs.</summary>
public class EXCESS_PIECE_CONVERSION_CONTENT : ContentObject
{
    public int conversion_multiplier;
    public ContentRef<CurrencyContent> conversion_currency;
}
