/*
 * Fills the popup with one player's figures, whoever that is. For whoever plays here, show_stats
 * runs as soon as the popup opens; for others, the level comes first and a waiting sign covers the
 * rest until the server has answered. Both ways end in show_stats, which ranks the prowlers once
 * and takes the totals and the cards from that same list. The panel's full height is measured on
 * creation, and later heights are worked out from it.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Who a player is and how they are doing. Whoever plays here can change their name in it.</summary>
public partial class PLAYER_STATS_POPUP : F2P_POPUP
{
    const string CASH_FORMAT = "<sprite=2> {0}";
    const int MAX_WRITTEN_IN_FULL = 999;
    const float DISTANCE_OF_CARDS = 348;

    public Node wait_while_loading = null!;
    public Node main_content = null!;

    public Label player_level = null!;
    public LocalisedText level_format_ls = null!;

    /// <summary>Players who have never been in a league have none.</summary>
    public LEAGUE_EMBLEM league = null!;
    public Label league_text = null!;

    public Label total_prowler_power = null!;
    public Label total_prowlers_collected = null!;
    public Label total_prowlers_at_max = null!;
    public Label total_cash_won = null!;
    public Label biggest_cash_builder_won = null!;
    public Label biggest_prowle_win = null!;
    public Label biggest_final_prowle_win = null!;

    /// <summary>In the order in which the questions are counted.</summary>
    public CATEGORY_RESULT[] categories = [];

    /// <summary>For the strongest prowlers, from left to right.</summary>
    public PROWLER_CARD[] prowler_cards = [];
    public Node prowlers = null!;
    public PROWLER_CONTENT_SO prowler_content_so = null!;

    /// <summary>As high as all that it holds; without prowlers it is lower.</summary>
    public Node panel = null!;

    float full_height;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Taken before show_prowlers first changes the height. Measuring again later could start
        // from a panel that is already lowered.
        full_height = panel.Placement.Size.Y;
    }

    void show_level(int level) => player_level.Text = string.Format(level_format_ls.Text, level);

    void show_stats(PLAYER_STATS stats, IEnumerable<PROWLER_ITEM> owned_prowlers)
    {
        // Equal power is decided by bar_min and then by id, so the same prowlers get the cards
        // each time. The totals below count the whole list, not just those with a card.
        PROWLER_ITEM[] strongest_first =
        [
            .. owned_prowlers
                .OrderByDescending(prowler => prowler.prowler_power)
                .ThenByDescending(prowler => prowler.bar_min)
                .ThenBy(prowler => prowler.id, StringComparer.CurrentCulture),
        ];

        show_level(stats.player_level);
        league.show_league(stats.tier);
        // A negative tier stands for no league, so there is no name to look up.
        league_text.Text = stats.tier < 0 ? "" : LEADERBOARD_STYLE.get_league_name(stats.tier);
        total_prowler_power.Text = UTILITIES.get_string_with_thousand_separators(strongest_first.Sum(prowler => prowler.prowler_power));
        total_prowlers_collected.Text = UTILITIES.to_string(strongest_first.Length);
        total_prowlers_at_max.Text = UTILITIES.to_string(strongest_first.Count(prowler => prowler.has_all_stars));
        total_cash_won.Text = write_cash(stats.total_cash_won);
        biggest_cash_builder_won.Text = write_cash(stats.biggest_cash_builder_won);
        biggest_prowle_win.Text = write_cash(stats.biggest_individual_prowle_won);
        biggest_final_prowle_win.Text = write_cash(stats.biggest_final_prowle_won);
        show_prowlers(strongest_first);

        // The counts lie in pairs, right answers before questions: category 3 reads entries 6 and
        // 7. Entries beyond the end count as 0, which shows the category as never asked.
        for (var i = 0; i < categories.Length; i++)
            categories[i].show(stats.player_categories.ElementAtOrDefault(2 * i), stats.player_categories.ElementAtOrDefault(2 * i + 1));

        // Comes last, when all is filled in. It also matters for whoever plays here, as a popup
        // closed during a fetch is still set to waiting.
        set_waiting(false);
    }

    // The cards that are there stand in the middle. Without any, the panel closes the gap.
    void show_prowlers(PROWLER_ITEM[] strongest_first)
    {
        var num_shown = Math.Min(strongest_first.Length, prowler_cards.Length);
        UTILITIES.set_object_visible(prowlers, num_shown > 0);
        panel.Placement.Height = full_height - (num_shown > 0 ? 0 : prowlers.Placement.Height);

        for (var i = 0; i < prowler_cards.Length; i++)
            UTILITIES.set_object_visible(prowler_cards[i], i < num_shown);

        for (var i = 0; i < num_shown; i++)
        {
            prowler_cards[i].init(strongest_first[i]);
            // Centres the row around 0: three cards stand at -348, 0 and 348, two at -174 and 174.
            prowler_cards[i].Placement.AnchoredPosition = new((i - (num_shown - 1) / 2f) * DISTANCE_OF_CARDS, 0);
        }
    }

    void set_waiting(bool is_waiting)
    {
        UTILITIES.set_object_visible(wait_while_loading, is_waiting);
        UTILITIES.set_object_visible(main_content, !is_waiting);
    }

    /// <summary>
    /// 999 is still written in full; from 1000 on, the amount is shortened with a suffix.
    /// </summary>
    static string write_cash(long amount) => string.Format(CASH_FORMAT, amount > MAX_WRITTEN_IN_FULL
        ? UTILITIES.get_divided_amount_with_commas_and_suffix(amount, decimal_places: 2)
        : UTILITIES.to_string(amount));
}
