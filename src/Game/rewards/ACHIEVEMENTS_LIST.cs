namespace Kelvo.Game;

/// <summary>The goals that take longer than a day, the most complete first.</summary>
public abstract class ACHIEVEMENTS_LIST : MENU_SCREEN_WITH_MENU_BARS
{
    public ACHIEVEMENT_LIST_ENTRY achievement_prefab = null!;
    public Node content = null!;

    /// <summary>Scrolls.</summary>
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_group = null!;

    /// <summary>How many rewards wait.</summary>
    public INDICATOR ready_indicator = null!;

    bool must_init;

    protected IEnumerable<ACHIEVEMENT_LIST_ENTRY> entries => content.Children.Select(child => child.Get<ACHIEVEMENT_LIST_ENTRY>()!);

    /// <summary>Each time that the menus lead here, and after each change.</summary>
    public void init()
    {
        must_init = false;

        // A scene that is looked at by itself knows no goals.
        if (!ACHIEVEMENT_MANAGER.is_inited)
            return;

        // Of variants of a goal only the player's own is shown.
        var manager = ACHIEVEMENT_MANAGER.get();
        var achievements = manager.get_achievements(ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT)
            .FindAll(achievement => achievement == manager.get_achievement(achievement.id));

        while (content.Children.Count < achievements.Count)
            UTILITIES.create_instance(achievement_prefab, content);

        foreach (var surplus in content.Children.Skip(achievements.Count).ToArray())
            surplus.Destroy();

        foreach (var (entry, achievement) in entries.Zip(achievements))
            entry.init(achievement);

        dynamic_layout_group.force_update();
        dynamic_layout_group.Placement.AnchoredPosition = default;
        ready_indicator.setup(achievements.Count(achievement => achievement.is_ready_to_claim()));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.listen(this, on_achievement_state_changed);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (must_init)
            init();
    }

    // More may change in the same frame.
    void on_achievement_state_changed(ACHIEVEMENT achievement) => must_init |= achievement.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT;
}
