namespace Kelvo.Game;

/// <summary>What developers can try out of accounts and purchases.</summary>
public partial class F2P_CHEAT_MANAGER : CHEAT_MANAGER
{
    /// <summary>A special offer that has been paid for isn't handed over.</summary>
    public bool force_special_offer_redeem_fail;

    public static new F2P_CHEAT_MANAGER? get() => CHEAT_MANAGER.get() as F2P_CHEAT_MANAGER;

    [Cheat(label_method_name: nameof(get_force_special_offer_redeem_fail_label))]
    public void toggle_force_special_offer_fail() => toggle(ref force_special_offer_redeem_fail);

    public string get_force_special_offer_redeem_fail_label() => cheat_label_bool(force_special_offer_redeem_fail, "Force-fail Special Offer");
}
