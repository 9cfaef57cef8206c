using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>Developers needn't be poor to see what the poor are offered.</remarks>
public partial class F2P_CHEAT_MANAGER
{
    public static readonly SIGNAL<SHOP_MORE_POPUP.SHOW_POPUP_DELEGATE> show_shop_more_popup = new() { may_go_unheard = true };

    [Cheat("ShopMore", cheat_key: Key.M)]
    public void cheat_show_shop_more_poopup() => show_shop_more_popup.raise?.Invoke(new(CURRENCIES.GOLD_ID), "Cheat", 1_234, () => { });
}
