namespace Kelvo.Game;

/// <summary>The badge that tells with how many prowlers the player can do something.</summary>
public class PROWLER_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    public void set_indicator(int amount) => indicator.setup(amount, INDICATOR.DEFAULT_CATEGORY);

    protected override void OnEnabled()
    {
        PROWLER_CONTENT_MANAGER.indicator_changed.listen(this, set_indicator);
        set_indicator(PROWLER_CONTENT_MANAGER.get_collection_indicator_value());
    }
}
