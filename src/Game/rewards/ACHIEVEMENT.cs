namespace Kelvo.Game;

public delegate void ACHIEVEMENT_CHANGED_DELEGATE(ACHIEVEMENT achievement);

/// <summary>
/// Something to reach, and how far the player has come. Whoever sees the player do it adds to the progress; the reward is
/// paid by the cloud service.
/// </summary>
public partial class ACHIEVEMENT(ACHIEVEMENT_CONTENT content)
{
    const string ACHIEVEMENT_COLLECTED_EVENT = "Achievement_Collected";

    bool disabled;

    public static readonly SIGNAL<ACHIEVEMENT_CHANGED_DELEGATE> achievement_ready_to_claim_state_changed_delegate = new() { may_go_unheard = true };
    public static readonly SIGNAL<ACHIEVEMENT_CHANGED_DELEGATE> achievement_active_state_changed_delegate = new() { may_go_unheard = true };
    public static readonly SIGNAL<ACHIEVEMENT_CHANGED_DELEGATE> achievement_claimed_delegate = new() { may_go_unheard = true };

    public ACHIEVEMENT_ID id => content.achievement_id;

    public ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE type => content.type;

    /// <summary>The screen that the goal's button opens.</summary>
    public MENUS_SCENE.STATE go_target => content.go_button_state switch
    {
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.INVALID => MENUS_SCENE.STATE.INVALID,
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.MAIN_MENU => MENUS_SCENE.STATE.MAIN_MENU,
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.PROWLER_COLLECTION => MENUS_SCENE.STATE.PROWLER_COLLECTION,
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.ACHIEVEMENTS => MENUS_SCENE.STATE.ACHIEVEMENTS,
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.SHOP => MENUS_SCENE.STATE.SHOP,
        ACHIEVEMENT_CONTENT.GO_BUTTON_STATE.ONE_QUESTION_SHOOTOUT => MENUS_SCENE.STATE.ONE_QUESTION_SHOOTOUT,
        var unknown => BASE_UTILITIES.UNHANDLED(unknown, MENUS_SCENE.STATE.INVALID),
    };

    public bool has_valid_go_target => go_target != MENUS_SCENE.STATE.INVALID;

    /// <summary>There is still something to reach.</summary>
    public bool is_active() => get_objective() != null;

    public bool is_ready_to_claim() => get_progress() >= get_objective();

    /// <summary>The progress that the current level needs. It counts from the beginning, not from the level before.</summary>
    public long? get_objective() => disabled ? null : content.get_objective(get_level());

    public long get_progress() => get_save_data().progress;

    /// <summary>How many levels have been claimed.</summary>
    public int get_level() => get_save_data().level;

    /// <summary>Of the last claim, in seconds since 1970; 0 when there was none.</summary>
    public long get_claimed_epoch() => get_save_data().claimed_epoch;

    /// <summary>More than 1 when the player has done more than the level needs.</summary>
    public float get_fraction_complete() => get_objective() is { } objective ? (float)((double)get_progress() / objective) : 0;

    public ACHIEVEMENT_REWARD_CONTENT get_reward_content() =>
        ACHIEVEMENTS_DATA.get_reward_content(content.levels.ElementAtOrDefault(Math.Min(get_level(), content.levels.Count - 1))?.reward.Id ?? "");

    public void increment_progress() => add_progress(1);

    public void add_progress(long amount) => set_progress(get_progress() + amount);

    public void set_progress(long value)
    {
        if (value != get_progress())
            update(save_data => save_data.progress = value);
    }

    public void reset() => update(save_data => (save_data.level, save_data.progress) = (0, content.default_progress_value));

    /// <summary>The cloud service has paid the level's reward.</summary>
    public void on_reward_claimed()
    {
        F2P_ANALYTICS_MANAGER.log_event(ACHIEVEMENT_COLLECTED_EVENT, new() { ["achievement_id"] = id.ToString(), ["level"] = get_level() });
        update(save_data =>
        {
            save_data.level++;
            save_data.claimed_epoch = Math.Max(save_data.claimed_epoch, ACHIEVEMENT_MANAGER.get_server_synced_epoch());
        });
        achievement_claimed_delegate.raise?.Invoke(this);
    }

    /// <summary>
    /// The cloud service doesn't pay it. What comes every few hours by itself was had while the clock was ahead, and is offered
    /// no more until it comes again. What the player has to do for it can still be done.
    /// </summary>
    public void on_reward_refused()
    {
        if (type is ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.DAILY_GOAL_OPTIONAL_ENERGY or ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.FREE_CASES)
            update(save_data => save_data.level = content.levels.Count);
    }

    /// <summary>Until the program ends. Nobody is told.</summary>
    public void set_disabled(bool is_disabled) => disabled = is_disabled;

    /// <summary>Until the next reset. Nobody is told.</summary>
    public void set_disabled_persistent() => get_save_data().level = content.levels.Count;

    void update(Action<ACHIEVEMENT_SAVE_DATA> change)
    {
        var (was_active, was_ready) = (is_active(), is_ready_to_claim());
        change(get_save_data());
        F2P_SAVE_MANAGER.get().start_async_user_data_save();

        if (is_ready_to_claim() != was_ready)
            achievement_ready_to_claim_state_changed_delegate.raise?.Invoke(this);
        if (is_active() != was_active)
            achievement_active_state_changed_delegate.raise?.Invoke(this);
    }

    // The document may be replaced while the game runs, so nothing of it is kept here.
    ACHIEVEMENT_SAVE_DATA get_save_data()
    {
        var achievements = F2P_SAVE_MANAGER.get().user_data.achievements_save_data;

        if (achievements.Find(saved => saved.content_id == content.Id) is { } save_data)
            return save_data;

        save_data = new ACHIEVEMENT_SAVE_DATA(content.Id) { progress = content.default_progress_value };
        achievements.Add(save_data);
        return save_data;
    }
}
