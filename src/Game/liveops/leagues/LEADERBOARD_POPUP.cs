/*
 * Shows three boards on tabs: the league, the one of all time and the one by power. show_popup
 * draws what the manager already holds and then asks for newer boards; when these arrive, the
 * manager's signal runs show_boards again for the tab that is open. For the league, add_markers
 * weaves lines between the players, using the same promotion and demotion counts that show_moves
 * writes above the list. The deadline is written anew each second while the popup is enabled.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void LEADERBOARD_POPUP_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>The player's league, and two boards that never end.</summary>
public class LEADERBOARD_POPUP : F2P_POPUP
{
    const string CHOSEN_ANIM = "Active";
    const string OTHER_ANIM = "Inactive";
    const string CASH_FORMAT = "<sprite=2> {0}";
    const string POWER_FORMAT = "<sprite=26> {0}";

    public LEADERBOARD leaderboard = null!;
    public LEAGUE_EMBLEM league_emblem = null!;
    public Label league_label = null!;
    public Label deadline_label = null!;

    /// <summary>Has the time at {0}.</summary>
    public LocalisedText deadline_ls = null!;
    public LocalisedText league_ended_ls = null!;

    /// <summary>The first and the last of those who neither rise nor fall.</summary>
    public LocalisedText places_ls = null!;

    /// <summary>What the board is about. In the league, how many rise and fall: the lines between the players can be far down.</summary>
    public Label moves_label = null!;
    public LocalisedText rise_ls = null!;
    public LocalisedText fall_ls = null!;
    public LocalisedText all_time_ls = null!;
    public LocalisedText power_ls = null!;

    /// <summary>The league, of all time, by power.</summary>
    public Animator[] tab_buttons = [];
    public TUTORIAL_POPUP tut41_league_system = null!;

    int shown_tab;

    public static readonly SIGNAL<LEADERBOARD_POPUP_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>The player wants to see what the other leagues bring.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> show_league_overview_popup_delegate = new();

    static LEADERBOARDS_MANAGER boards => LEADERBOARDS_MANAGER.get();

    public void show_popup()
    {
        // A call while the popup is open changes nothing: the chosen tab stays and no request goes
        // out.
        if (is_popup_active)
            return;

        show();
        show_tab(0);
        // Comes last because the reply takes time; until then the rows of the last reply are on
        // show. If a fetch is already running, the manager ignores this one.
        boards.request_leaderboard_data();
    }

    public override void appear_anim_finished()
    {
        base.appear_anim_finished();

        if (TUTORIAL_DATA.can_show_tutorial(tut41_league_system.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut41_league_system, null, null, GLOBAL.INVALID_INT);
    }

    /// <summary>
    /// The number is both the place in tab_buttons and the case in show_boards, so a new tab needs
    /// an entry in each.
    /// </summary>
    public void show_tab(int tab)
    {
        shown_tab = tab;

        for (var i = 0; i < tab_buttons.Length; i++)
            UTILITIES.play_anim(tab_buttons[i], i == tab ? CHOSEN_ANIM : OTHER_ANIM);

        show_boards();
    }

    public void show_league_overview_popup() => show_league_overview_popup_delegate.raise?.Invoke();

    protected override void OnEnabled()
    {
        LEADERBOARDS_MANAGER.leaderboards_updated_delegate.listen(this, show_boards);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_deadline);
    }

    /// <summary>
    /// Runs on a change of tab and on each update of the boards. It reads shown_tab rather than
    /// taking an argument, so an update leaves the player on the tab they chose. Emblem, league
    /// name and deadline are those of the player's league on all tabs.
    /// </summary>
    void show_boards()
    {
        var tier = F2P_SAVE_MANAGER.get().user_data.tier;
        league_emblem.show_league(tier);
        league_label.Text = LEADERBOARD_STYLE.get_league_string(tier);
        update_deadline();

        switch (shown_tab)
        {
            case 0:
                show_moves(boards.my_leaderboard_data_list.get_list().Count, tier);
                leaderboard.show_board(add_markers(boards.my_leaderboard_data_list.get_list(), tier), write_cash);
                break;
            case 1:
                moves_label.Text = $"{all_time_ls}";
                leaderboard.show_board([.. boards.all_time_leaderboard_data_list.get_list().Select(LEADERBOARD_ITEM.of)], write_cash);
                break;
            case 2:
                moves_label.Text = $"{power_ls}";
                leaderboard.show_board([.. boards.tcp_leaderboard_data_list.get_list().Select(LEADERBOARD_ITEM.of)], write_power);
                break;
        }
    }

    public static string write_cash(long score) => string.Format(CASH_FORMAT, UTILITIES.get_divided_amount_with_commas_and_suffix(score, decimal_places: 2));

    static string write_power(long score) => string.Format(POWER_FORMAT, UTILITIES.get_string_with_thousand_separators(score));

    /// <summary>
    /// The manager counts a week as ended when no seconds are left, so the text changes by itself
    /// at the next tick, before any new board has come.
    /// </summary>
    void update_deadline() => deadline_label.Text = boards.league_ended ? $"{league_ended_ls}" : string.Format($"{deadline_ls}", boards.get_time_left_label());

    /// <summary>Between the players stand lines: what the best get, what those in the middle, and what the last.</summary>
    List<LEADERBOARD_ITEM> add_markers(IReadOnlyList<LEADERBOARD_DATA> players, int tier)
    {
        // Take 50 players of whom 10 rise and 5 fall. Demotion goes in at 45, Middle also at 45,
        // which pushes Demotion to 46, and Promotion at 10, which pushes both on by one. So the
        // lines for those who rise and stay end their groups, while the one for those who fall
        // heads its group.
        var league = LEAGUE_DATA.get_info(tier);
        var num_promoted = LEAGUE_DATA.get_num_players_to_promote(players.Count, tier);
        var num_demoted = LEAGUE_DATA.get_num_players_to_demote(players.Count, tier);
        var items = players.Select(player => LEADERBOARD_ITEM.in_league(player, write_prize(player.rank))).ToList();

        // From below, so that the places above stay.
        if (num_demoted > 0)
            add(players.Count - num_demoted, LEADERBOARD_ITEM.LOOK.Demotion, LEADERBOARD_STYLE.DEMOTION_MESSAGE, num_demoted, league.demotion_gold);

        // In the example these are places 11 to 45. They are filled in before the text is joined
        // to the message, because add formats the whole once more, with the gold as its {0}.
        var places = string.Format($"{places_ls}", num_promoted + 1, players.Count - num_demoted);
        // Has to follow the Demotion line: inserted at the same index, the later one ends up
        // above.
        add(players.Count - num_demoted, LEADERBOARD_ITEM.LOOK.Middle, places + LEADERBOARD_STYLE.MIDDLE_MESSAGE, league.stay_gold);

        if (num_promoted > 0)
            add(num_promoted, LEADERBOARD_ITEM.LOOK.Promotion, LEADERBOARD_STYLE.PROMOTION_MESSAGE, num_promoted, league.promotion_gold);

        return items;

        // A null player is what makes the item a marker; the row then shows its message alone.
        void add(int index, LEADERBOARD_ITEM.LOOK look, string message, params object[] values) =>
            items.Insert(index, new(null, look, string.Format(message, values)));

        string write_prize(int rank)
        {
            // Goes by the rank in the row, which starts at 1, hence <= at the top and > at the
            // bottom. With 50 players, 10 rising and 5 falling, rank 10 still gets the promotion
            // gold, 45 the gold for staying and 46 that for demotion.
            var gold = rank <= num_promoted ? league.promotion_gold : rank > players.Count - num_demoted ? league.demotion_gold : league.stay_gold;
            var coins = LEAGUE_DATA.get_coin_amount_for_ranking(rank, tier);
            var coin = CURRENCIES.get_currency_ref(LEAGUE_DATA.get_coin_type_for_ranking(rank, tier)).Id;
            // Amounts of zero are left out, so a place that wins nothing has an empty prize.
            return string.Join("<br>", new[] { (CURRENCIES.GOLD_ID, gold), (coin, coins) }
                .Where(each => each.Item2 > 0)
                .Select(each => $"{CURRENCIES.get_currency_picture(each.Item1)} {each.Item2}"));
        }
    }

    /// <summary>
    /// A direction in which nobody moves is left out together with its gap; if there is none at
    /// all, the label is empty.
    /// </summary>
    void show_moves(int num_players, int tier)
    {
        var (rising, falling) = (LEAGUE_DATA.get_num_players_to_promote(num_players, tier), LEAGUE_DATA.get_num_players_to_demote(num_players, tier));
        moves_label.Text = string.Join("   ", new[] { (rise_ls, rising), (fall_ls, falling) }
            .Where(each => each.Item2 > 0)
            .Select(each => string.Format($"{each.Item1}", each.Item2)));
    }
}
