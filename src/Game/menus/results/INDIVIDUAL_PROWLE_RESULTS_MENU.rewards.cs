/*
 * Collects what a won round has brought into the list that get_winnings hands out. init_winnings
 * calls add_rewards once the base has set up the cash tile, and add leaves out whatever has no
 * amount. Prowler experience and case coins also get a flight to a tab of the bottom bar, started
 * when their tile has finished.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>What is won besides the money. Each kind of reward has a place on the panel, which is there only if there is a reward.</remarks>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU
{
    public Node headstart_reward_root = null!;
    public RESULTS_REWARD headstart_reward = null!;
    public Node prowler_xp_reward_root = null!;
    public RESULTS_REWARD prowler_xp_reward = null!;
    public Node case_coin_reward_root = null!;
    public RESULTS_REWARD case_coin_reward = null!;
    public Node event_reward_root = null!;
    public RESULTS_REWARD event_reward = null!;

    // To the tabs of the screens where they are spent.
    public GO_AWARD_POSITION prowler_xp_award_position = null!;
    public GO_AWARD_POSITION case_coin_award_position = null!;

    readonly List<REWARD> rewards = [];

    protected override IEnumerable<REWARD> get_winnings() => rewards;

    void add_rewards()
    {
        // The cash skips the check in add, because a round can be won with winnings of 0;
        // init_winnings then changes the caption instead.
        rewards.Add(new(cash_reward, SOUND_STYLE.SFX_ID.REWARD_CASH));
        // The counter is held at the old amount until start_count: with 3 in the wallet and 1 just
        // won, it shows 2 and may then go to 3.
        add(headstart_reward_root, response.headstarts, new(headstart_reward, SOUND_STYLE.SFX_ID.REWARD_HEADSTART)
        {
            start_count = allow_headstarts_auto_update_delegate.Invoke,
        });
        add(prowler_xp_reward_root, response.prowler_xp, new(prowler_xp_reward, SOUND_STYLE.SFX_ID.REWARD_PROWLER_XP)
        {
            finished = () => fly_to_tab(prowler_xp_reward, prowler_xp_award_position, MENUS_SCENE.STATE.PROWLER_COLLECTION),
        });
        add(case_coin_reward_root, response.case_coins, new(case_coin_reward, SOUND_STYLE.SFX_ID.REWARD_CASE_COIN)
        {
            finished = () => fly_to_tab(case_coin_reward, case_coin_award_position, MENUS_SCENE.STATE.SHOP),
        });
        add(event_reward_root, response.event_tokens, new(event_reward, SOUND_STYLE.SFX_ID.REWARD_CASE_COIN));

        if (response.case_coins > 0)
            show_kind(case_coin_reward, CURRENCIES.CASE_PREFIX + response.case_coins_type);
        if (response.event_tokens > 0)
            show_kind(event_reward, response.event_tokens_type);
    }

    void add(Node root, int amount, REWARD reward)
    {
        // Set both ways, so a place left active in the scene disappears when the amount is 0.
        root.SetActive(amount > 0);

        if (amount <= 0)
            return;

        reward.tile.init(amount);
        rewards.Add(reward);
    }

    static void show_kind(RESULTS_REWARD tile, string currency_id)
    {
        var description = tile.Node.GetBelow<DESCRIBE>(alsoInactive: true)!;

        // The tile counts it itself.
        description.amount_tmp = null;
        description.setup_with_ref(new ContentRef<CurrencyContent>(currency_id));
    }

    void fly_to_tab(RESULTS_REWARD tile, GO_AWARD_POSITION flight, MENUS_SCENE.STATE tab)
    {
        // Without a button or an icon there is no target, and the flight is left out; the reward
        // itself has been shown.
        if (bottom_bar!.find_button(tab)?.Node.Find("icon") is not { } icon)
            return;

        var picture = tile.Node.GetBelow<DESCRIBE>()!.visual_parent!.GetAllBelow<Image>().Last().Picture;
        // The flight carries the picture its tile shows, which for case coins depends on the type
        // won. Inactive images are included, so hidden ones get it too.
        foreach (var image in flight.Node.GetAllBelow<Image>(alsoInactive: true))
            image.Picture = picture;

        flight.start_position!.ScenePosition = tile.Node.Placement.ScenePosition;
        flight.target = icon.Placement;
        flight.Node.Get<RESULTS_REWARD>()!.add_reward(null, null);
    }
}
