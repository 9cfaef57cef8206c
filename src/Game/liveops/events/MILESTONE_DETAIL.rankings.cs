/*
 * Switches between the steps, the rank rewards and the leaderboard, and fetches the board.
 * show_rankings builds the reward rows and starts fetch_board, whose reply fills the two lists
 * that show_board is given. show_tab stores shown_tab, which decides the buttons, and ends with
 * the top part of the board. Rewards and board are loaded from init only, so a claim redraws the
 * tabs without asking for them again.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>An event can also rank its players. Then tabs lead to what each rank wins, and to the board.</remarks>
public partial class MILESTONE_DETAIL
{
    /// <summary>
    /// An event with id 42 asks for the board event_42.1.
    /// </summary>
    const string BOARD_ID_FORMAT = "event_{0}.1";
    const string CHOSEN_ANIM = "Active";
    const string OTHER_ANIM = "Inactive";

    public Node tabs = null!;

    /// <summary>One for each tab, as what they show.</summary>
    public Animator[] tab_buttons = [];
    public Node[] tab_roots = [];

    /// <summary>The steps show how many are done, the others how good the player is.</summary>
    public Node completed_label = null!;
    public Node rank_label = null!;
    public Label rank_value_label = null!;

    public Node ranking_content_parent = null!;
    public SCROLL_RECT_EX ranking_scroll_rect = null!;
    public DYNAMIC_LAYOUT_GROUP ranking_layout = null!;
    public MILESTONE_RANKING_ITEM ranking_prefab = null!;

    public LEADERBOARD leaderboard = null!;
    public Node leaderboard_empty_message = null!;

    // Each leads to the part of the board that the other one has left.
    public BASE_BUTTON top100_button = null!;
    public BASE_BUTTON find_me_button = null!;

    /// <summary>By its id.</summary>
    public Func<string, Task<MILESTONE_LEADERBOARD_RESPONSE?>> get_board { private get; set; } = MILESTONE_MANAGER.get_event_leaderboards;

    TAB shown_tab;
    List<LEADERBOARD_ITEM> top_100_leaderboard = [];
    List<LEADERBOARD_ITEM> find_me_leaderboard = [];

    /// <summary>
    /// Looked up at each read, so it follows event_view when that is replaced.
    /// </summary>
    MILESTONE_DATA_TABLE_SO.MILESTONE_ASSETS assets => MILESTONE_MANAGER.get_assets(event_view);

    /// <summary>
    /// With hide_leaderboard_if_active set, this turns true only once the event is no longer
    /// active.
    /// </summary>
    bool has_board => !assets.hide_leaderboard_if_active || !event_view.is_active;

    public enum TAB
    {
        MILESTONES,
        RANKINGS,
        LEADERBOARD,
    }

    public void show_tab(TAB tab)
    {
        // Goes first because show_buttons and show_board read it. The number of a TAB is also its
        // place in tab_roots and tab_buttons, so these three keep the same order.
        shown_tab = tab;

        foreach (var (index, root) in tab_roots.Index())
        {
            root.SetActive(index == (int)tab);
            UTILITIES.play_anim(tab_buttons[index], index == (int)tab ? CHOSEN_ANIM : OTHER_ANIM);
        }

        // While the board is held back, the rankings tab shows the completed steps instead of the
        // rank.
        var shows_rank = tab == TAB.LEADERBOARD || (tab == TAB.RANKINGS && has_board);
        completed_label.SetActive(!shows_rank);
        rank_label.SetActive(shows_rank);
        milestones_scroll_rect.scrollToTop();
        ranking_scroll_rect.scrollToTop();
        show_buttons();
        top100_button_pressed();
    }

    public void top100_button_pressed() => show_board(top_100_leaderboard, is_top: true);

    public void find_me_button_pressed()
    {
        show_board(find_me_leaderboard, is_top: false);
        // A player at index 7 gives 7.5. The index counts in find_me_leaderboard, so that list has
        // to be on show first.
        leaderboard.set_initial_scroll_index(find_me_leaderboard.FindIndex(item => item.look == LEADERBOARD_ITEM.LOOK.Player) + .5f);
    }

    void show_tabs()
    {
        tabs.SetActive(assets.can_show_leaderboard || assets.can_show_rankings);
        UTILITIES.set_object_visible(tab_buttons[(int)TAB.LEADERBOARD], has_board);
        rank_value_label.Text = UTILITIES.get_string_with_thousand_separators(event_view.rank);
    }

    void show_rankings()
    {
        ranking_content_parent.destroy_children();

        // The old rows are gone by now, so an event without ranks leaves none behind, and its
        // board lists stay empty as init left them.
        if (!assets.can_show_rankings)
            return;

        for (var index = 0; index < event_view.rankRewards.Count; index++)
            UTILITIES.create_instance(ranking_prefab, ranking_content_parent).init(event_view, index);

        ranking_layout.force_update();
        World.MainThread.Forget(fetch_board(event_view));
    }

    async Task fetch_board(EVENT_VIEW view)
    {
        var reply = await get_board(string.Format(BOARD_ID_FORMAT, view.id));

        // Meanwhile the player may look at another event, or have claimed something of this one.
        if (reply == null || view.id != event_view.id)
            return;

        (top_100_leaderboard, find_me_leaderboard) = (get_items(reply.top_100_rankings), get_items(reply.find_me_rankings));
        // Draws again now that the lists are filled, which also lets find_me_button appear on the
        // leaderboard tab.
        top100_button_pressed();
    }

    static List<LEADERBOARD_ITEM> get_items(List<LEADERBOARD_SERVER_ENTRY> entries) =>
        [.. entries.Select(entry => LEADERBOARD_ITEM.of(new(entry)))];

    void show_board(List<LEADERBOARD_ITEM> items, bool is_top)
    {
        leaderboard.show_board(items, UTILITIES.get_string_with_thousand_separators);
        leaderboard_empty_message.SetActive(items.Count == 0);
        UTILITIES.set_object_visible(top100_button, !is_top && shown_tab == TAB.LEADERBOARD);
        UTILITIES.set_object_visible(find_me_button, is_top && find_me_leaderboard.Count > 0 && shown_tab == TAB.LEADERBOARD);
    }
}
