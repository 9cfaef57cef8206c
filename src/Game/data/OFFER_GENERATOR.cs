namespace Kelvo.Game;

/// <summary>What prowlers offer on average, and their power. The collection makes it when it has the contents.</summary>
public class OFFER_GENERATOR : OFFER_MODEL
{
    static readonly SHARED<OFFER_GENERATOR?> instance = new();

    OFFER_GENERATOR(PROWLER_OFFERS_CONTENT offers, PROWLER_LEVELS_AND_STARS_CONTENT levels_and_stars) : base(offers, levels_and_stars)
    {
    }

    public static void init(PROWLER_OFFERS_CONTENT offers, PROWLER_LEVELS_AND_STARS_CONTENT levels_and_stars) =>
        instance.value = new OFFER_GENERATOR(offers, levels_and_stars);

    public static OFFER_GENERATOR get() => instance.obj;
}
