namespace Kelvo.Game;

/// <summary>Shows one listing of a store and sells it.</summary>
public interface ISHOP_TILE
{
    void setup(SHOP_LISTING listing, bool hide_blue_banner);

    void init_callbacks(Action? succeeded_callback, Action? unaffordable_callback, Action? failed_callback, Action? purchase_started_callback);

    SHOP_LISTING? get_listing();

    /// <summary>How much there is to do with this tile, for the badges of the shop.</summary>
    int get_breadcrumb_count() => 0;
}
