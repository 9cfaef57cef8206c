/*
 * Fills a scene of widgets with fixed sample values, once, when the component starts. The arrays
 * are addressed by position, so the scene must hold enough widgets in the expected order, or an
 * index runs out of range. Most widgets get their values straight from OnStarted. The reward slots
 * come last, through fill_slots, which first builds a reward and resolves its links.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows the widgets that are filled by code, each in its states.</summary>
public class WIDGET_GALLERY : Component
{
    const float COUNTING_SECONDS = 3;

    /// <summary>
    /// ITEM_VISUALS and ITEM_IDS are read with the same index, so an entry added to one needs its
    /// partner in the other. A fifth tile in the scene would run past both.
    /// </summary>
    static readonly string[] ITEM_VISUALS = ["CashVisual", "GoldVisual", "MegaCaseVisual", "VorrakPiecesVisual"];
    static readonly string[] ITEM_IDS = [CURRENCIES.CASH_ID, CURRENCIES.GOLD_ID, CURRENCIES.MEGA_CASE_ID, CURRENCIES.PROWLER_PIECES_PREFIX + "vorrak"];

    /// <summary>Under way, full, and with a text of its own.</summary>
    public PROGRESS_BAR[] bars = [];
    public DESCRIBE[] tiles = [];
    public INDICATOR[] badges = [];
    public COUNTDOWN_TIMER[] countdowns = [];
    public COUNTING_NUMBER counter = null!;
    public Label counter_label = null!;
    public LOCKABLE_BUTTON unlocked_button = null!;
    public BREADCRUMB_INDICATOR breadcrumb = null!;
    public CURRENCY_COST_DISPLAY[] costs = [];

    public REWARD_SLOT_KELVO[] slots = [];

    protected override void OnStarted()
    {
        bars[0].set_bar_level(3, 10);
        // 2,500,000,000 is more than an int can hold, so this also shows a bar with long values.
        bars[1].set_bar_level(2_500_000_000, 2_500_000_000);
        // Nothing out of nothing has no meaningful share, so this bar is given its own text.
        bars[2].set_bar_level(0, 0, "All done");

        // The amounts rise with the position: 250, 500, 750 and 1,000 for four tiles.
        for (var i = 0; i < tiles.Length; i++)
            tiles[i].setup(new DESCRIBABLE_CURRENCY_CONTENT { Id = ITEM_IDS[i], default_visual = ITEM_VISUALS[i] }, amount: 250 * (i + 1));

        for (var i = 0; i < badges.Length; i++)
            badges[i].setup(i + 1);

        countdowns[0].init_countdown_timer(125);
        countdowns[1].set_only_seconds_mode(true);
        countdowns[1].init_countdown_timer(60);
        countdowns[1].set_countdown_active(true);

        // The label function is set before the first value and the counting, so that it is in
        // place for both.
        counter.set_update_label_function((value, _) => counter_label.Text = UTILITIES.get_string_with_thousand_separators(value));
        counter.init_with(0);
        counter.start_counting_to(1_234_567, COUNTING_SECONDS);

        unlocked_button.unlock_button();
        breadcrumb.show("4");

        foreach (var cost in costs)
        {
            cost.setup(500, CURRENCIES.GOLD_ID);
            cost.set_instant(1_234);

            // The gallery has no wallet that it could follow.
            cost.Enabled = false;
        }

        fill_slots();
    }

    /// <summary>A currency, a piece, a case, and one that has nothing to show.</summary>
    void fill_slots()
    {
        var reward = new ACHIEVEMENT_REWARD_CONTENT
        {
            currencies = [new(new(CURRENCIES.PREMIUM_CASE_ID), 750), new(new(CURRENCIES.PROWLER_PIECES_PREFIX + "Vorrak"), 10)],
            items = [new(new(LOOTBOX_CONTENT.ID_PREFIX + ".mega_case"), 1)],
        };
        // The reward names its contents only by id, and this function supplies an object for each.
        // The arms are tried in order, and the last one takes whatever is left, so an id of a new
        // kind would become a prowler piece unless it gets an arm above. The slots are filled only
        // afterwards.
        reward.ResolveLinks(id => id switch
        {
            CURRENCIES.PREMIUM_CASE_ID => new CASE_COIN_CONTENT { Id = id, default_visual = "PremiumCoinVisual" },
            _ when id.StartsWith(LOOTBOX_CONTENT.ID_PREFIX) => new LOOTBOX_CONTENT { Id = id, default_visual = "MegaCaseVisual" },
            _ => new PROWLER_PIECE_CONTENT { Id = id, default_visual = "VorrakPiecesVisual" },
        });

        slots[0].init_with_reward(reward.currencies[0]);
        slots[1].init_with_reward(reward.currencies[1]);
        slots[2].init_with_reward(reward.items[0]);
        slots[3].show_empty_box();
    }
}
