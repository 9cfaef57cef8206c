using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;
using static Kelvo.Model.Content.ACHIEVEMENT_CONTENT;

namespace Kelvo.Game;

/// <summary>The goals of the day, and the way to the season pass that they fill.</summary>
public partial class DAILY_GOALS_SCREEN : MENU_SCREEN_WITH_MENU_BARS
{
    /// <summary>Its toggles belong to the group above it.</summary>
    public Node content = null!;
    public DYNAMIC_LAYOUT_GRID dynamic_layout_group = null!;
    public MOVING_ROWS moving_rows = null!;
    public DAILY_REWARD_ROW daily_goal_item_prefab = null!;

    /// <summary>Shows the chosen goal, and claims it.</summary>
    public DAILY_REWARD_ROW bottom_achievement_list_entry = null!;
    public Label deadline_value_label = null!;

    /// <summary>The row of the full house. It stands above the others, and stays when it has been claimed.</summary>
    public ACHIEVEMENT_LIST_ENTRY full_house_banner = null!;
    public FULLHOUSE_VISIBILITY[] fullhouse_visibility = [];
    public FULL_HOUSE_GOAL[] full_house_goals = [];
    public Node full_house_claimed = null!;

    public Node battle_pass_game_object = null!;
    public BATTLE_PASS_STATUS_DISPLAY battlepass_status_display = null!;

    /// <summary>Stands in its place for beginners, and says when it opens.</summary>
    public Node locked_battle_pass = null!;
    public Label battle_pass_unlock_level = null!;
    public LocalisedText battle_pass_unlock_level_format = null!;

    long last_total_seconds;
    ACHIEVEMENT? wanted_goal;

    /// <summary>What is seen only while this full house is the one of the day.</summary>
    public class FULLHOUSE_VISIBILITY
    {
        public STABLE_ENUM<ACHIEVEMENT_ID> achievement_id;
        public Node[] visible_objects = [];
    }

    IEnumerable<DAILY_REWARD_ROW> rows => content.Children.Select(child => child.Get<DAILY_REWARD_ROW>()!);

    IEnumerable<ACHIEVEMENT_LIST_ENTRY> rows_to_choose => get_full_house() == null ? rows : rows.Append(full_house_banner);

    /// <summary>To be called before the menus lead here: the player looks for these.</summary>
    /// <returns>Whether a goal still brings some today.</returns>
    public bool choose_pieces_of(PROWLER_CONTENT prowler)
    {
        wanted_goal = get_goal_with_pieces_of(prowler);
        return wanted_goal != null;
    }

    /// <summary>None when today's have been had, or when the goals have never had any.</summary>
    public static ACHIEVEMENT? get_goal_with_pieces_of(PROWLER_CONTENT prowler) =>
        get_full_house() is { } goal && goal.get_reward_content().get_currency_amount(prowler.prowler_pieces.Id) > 0 ? goal : null;

    /// <summary>Each time that the menus lead here, and after each change.</summary>
    public void init()
    {
        achievement_refresh_required.value = false;

        // A scene that is looked at by itself knows no goals.
        if (!ACHIEVEMENT_MANAGER.is_inited)
            return;

        var old_places = rows.ToDictionary(row => row.achievement, row => row.Placement.ScenePosition);
        content.destroy_children();

        foreach (var goal in get_goals())
            add_achievement_entry(goal);

        dynamic_layout_group.apply_layout();
        setup_banner();
        show_way_to_battle_pass();

        // What the player looks at stays chosen until it has been claimed. Then it is the turn of the next reward.
        var is_looked_at = current_state == STATE.IDLE && !bottom_achievement_list_entry.is_claiming;
        var chosen = is_looked_at ? bottom_achievement_list_entry.achievement : wanted_goal;
        wanted_goal = null;
        select(rows_to_choose.FirstOrDefault(row => row.achievement == chosen) ?? rows_to_choose.OrderByDescending(row => row.achievement.is_ready_to_claim()).First());

        if (current_state == STATE.IDLE)
            moving_rows.show_move(rows.Select(row => ((Component)row, row.achievement)), old_places);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        make_choosable(full_house_banner);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        last_total_seconds = GLOBAL.INVALID_INT;
    }

    protected override void OnStep()
    {
        base.OnStep();
        update_deadline();

        // What is being claimed, or explained, stays in its place meanwhile.
        if (achievement_refresh_required.value && !bottom_achievement_list_entry.is_claiming && !is_explaining_goal)
            init();
    }

    /// <summary>Those in the list: what can be claimed comes first, and the reward that time brings is always there.</summary>
    static IEnumerable<ACHIEVEMENT> get_goals()
    {
        var manager = ACHIEVEMENT_MANAGER.get();
        var mandatory = manager.get_achievements(ACHIEVEMENT_TYPE.DAILY_GOAL_MANDATORY);

        return mandatory.Where(goal => !is_full_house(goal))
            .Concat(manager.get_achievements(ACHIEVEMENT_TYPE.DAILY_GOAL_OPTIONAL).Where(should_show_optional_daily_goal))
            .Append(manager.get_achievement(ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD))
            .OrderByDescending(goal => goal.is_ready_to_claim());
    }

    static bool should_show_optional_daily_goal(ACHIEVEMENT goal) => goal.id switch
    {
        ACHIEVEMENT_ID.DAILY10_GOING_PLACES => goal.is_ready_to_claim() || !LEADERBOARDS_MANAGER.get().player_leads_league,
        ACHIEVEMENT_ID.DAILY12_TIMED_REWARD => false,
        ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED => goal.is_ready_to_claim(),
        _ => true,
    };

    void add_achievement_entry(ACHIEVEMENT goal)
    {
        var row = UTILITIES.create_instance(daily_goal_item_prefab, content);
        row.init(goal);
        make_choosable(row);
    }

    void make_choosable(ACHIEVEMENT_LIST_ENTRY row)
    {
        var toggle = row.Node.Get<BASE_TOGGLE>()!;
        toggle.Group = content.GetAbove<ToggleGroup>();
        toggle.ValueChanged.Add(is_on =>
        {
            if (is_on)
                bottom_achievement_list_entry.init(row.achievement);
        });
    }

    void select(ACHIEVEMENT_LIST_ENTRY row)
    {
        var toggle = row.Node.Get<BASE_TOGGLE>()!;

        if (toggle.IsOn)
            bottom_achievement_list_entry.init(row.achievement);
        else
            toggle.IsOn = true;
    }

    void setup_banner()
    {
        var full_house = get_full_house();
        var id = full_house?.id ?? get_new_full_house_achievement_id();
        full_house_banner.init(get_achievement(id));
        full_house_banner.Node.Get<BASE_TOGGLE>()!.Interactable = full_house != null;
        full_house_claimed.SetActive(full_house == null);

        foreach (var (sign, goal) in full_house_goals.Zip(ACHIEVEMENT_MANAGER.get().get_all_achievements().Where(counts_for_full_house)))
            sign.init(goal);

        foreach (var look in fullhouse_visibility)
        {
            foreach (var part in look.visible_objects)
                part.SetActive(look.achievement_id == id);
        }
    }

    void show_way_to_battle_pass()
    {
        var pass = BATTLE_PASS_MANAGER.get();
        battle_pass_game_object.SetActive(pass.battle_pass_active_for_player);
        locked_battle_pass.SetActive(pass.battle_pass_config_on && !pass.battle_pass_active_for_player);
        battle_pass_unlock_level.Text = string.Format($"{battle_pass_unlock_level_format}", pass.battle_pass_unlock_level);
    }

    void update_deadline()
    {
        var seconds = ACHIEVEMENT_MANAGER.is_inited ? ACHIEVEMENT_MANAGER.seconds_to_daily_goal_reset() : last_total_seconds;

        if (seconds == last_total_seconds)
            return;

        last_total_seconds = seconds;
        deadline_value_label.Text = UTILITIES.get_friendly_time_left_label(seconds);
    }
}
