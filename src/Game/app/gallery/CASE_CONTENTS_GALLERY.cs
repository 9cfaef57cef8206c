/*
 * Fetches a case, shows its popup, and then opens in that popup a group put together here, as if
 * the player had picked it. The fetch comes first because create_group builds its group from the
 * case's own rewards. The popup is made visible through its field, but filled through static
 * calls.
 */
namespace Kelvo.Game;

/// <summary>Shows a case of the shop, and in it a group that no case has: its rewards stand side by side, and some are groups themselves.</summary>
public class CASE_CONTENTS_GALLERY : Component
{
    const string CASE = LOOTBOX_CONTENT.ID_PREFIX + ".mega_case";

    public LOOTBOX_INFO_POPUP popup = null!;

    public void contents_pressed() => World.MainThread.Forget(show_contents());

    async Task show_contents()
    {
        var lootbox = await BACKEND.api.Content.Get(new ContentRef<LOOTBOX_CONTENT>(CASE));
        UTILITIES.show_object(popup);
        LOOTBOX_INFO_POPUP.open_info(lootbox);
        LOOTBOX_INFO_POPUP.pick_child(create_group(lootbox), amount: 1, LOOTBOX_CONTENT.MIDDLE);
    }

    /// <summary>
    /// Rewards of the case go in by id only, with a frequency of 1 each; the three currencies add
    /// 2, 5 and 10.
    /// </summary>
    static LOOTBOX_REWARD_GROUP_CONTENT create_group(LOOTBOX_CONTENT lootbox) => new()
    {
        format = LOOTBOX_REWARD_GROUP_CONTENT.INFO_FORMATS.TILES,
        rewards =
        [
            .. lootbox.rewards.Select(group => new REWARD { item_reward = new(group.Id), amount = 1, frequency = 1 }),
            new() { currency_reward = new(CURRENCIES.GOLD_ID), amount = 500, frequency = 2, rarity = RARITY.Legendary },
            new() { currency_reward = new(CURRENCIES.PREMIUM_CASE_ID), amount = 1_000, frequency = 5, rarity = RARITY.Epic },
            new() { currency_reward = new(CURRENCIES.PROWLER_PIECES_PREFIX + "Vorrak"), amount = 25, frequency = 10, rarity = RARITY.Rare },
        ],
    };
}
