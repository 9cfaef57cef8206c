namespace Kelvo.Game;

/// <summary>
/// Keeps the player's document together with the device record. Features change both in memory and call <see cref="save"/>:
/// the record is written at once, the document's changes leave for the cloud service a few frames later.
/// </summary>
public abstract partial class F2P_SAVE_MANAGER : SAVE_MANAGER
{
    public const string RECOVERY_GAMEPLAY_DATA_FILENAME = "recovery_gameplay_data";

    static readonly SHARED<F2P_SAVE_MANAGER?> instance = new();

    public new static bool is_valid => instance.is_valid;

    /// <summary>A default document until the player's own has been loaded.</summary>
    public USER_DATA user_data { get; private set; } = new();

    public static F2P_SAVE_MANAGER get() => instance.obj;

    public static APP_DATA get_app_data() => get().app_data;

    protected static void init<T>() where T : F2P_SAVE_MANAGER, new()
    {
        if (is_valid)
            return;

        var save_manager = UTILITIES.create_kept_component<T>();
        instance.value = save_manager;
        save_manager.init_instance();
        ENGINE.world.Application.BeforeLeaving(save_manager.finish_saving_async);
    }

    public void save() => save_instance();

    public override void save_instance()
    {
        save_non_user_data();
        start_async_user_data_save();
    }

    /// <summary>Writes the device record alone.</summary>
    public void save_non_user_data() => save_body(APP_DATA_FILE_NAME, app_data);

    public void set_player_age(int age)
    {
        app_data.player_age = age;
        save_non_user_data();
    }

    public override void load_instance()
    {
        if (!load_app_data())
            save_instance();
    }

    public override void reset_instance()
    {
        app_data = new APP_DATA();
        clear_user_data();
        save_non_user_data();
    }

    public void reset_for_deleted_account()
    {
        ANALYTICS_MANAGER.forget();
        app_data.reset_for_deleted_account();

        // The copy of the record knows the player as well.
        delete_file(APP_DATA_FILE_NAME);
        save_instance();
    }

    /// <summary>The round that was going on is over, so there is nothing to come back to.</summary>
    public static void remove_recovery_gameplay_data()
    {
        if (is_valid)
            delete_file(RECOVERY_GAMEPLAY_DATA_FILENAME);
    }
}
