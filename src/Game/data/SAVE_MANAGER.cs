namespace Kelvo.Game;

public delegate void SAVE_MANAGER_ON_DESTROY_DELEGATE(SAVE_MANAGER save_manager);

/// <summary>Keeps what this device knows of the player in local files.</summary>
public abstract partial class SAVE_MANAGER : Component
{
    public const string APP_DATA_FILE_NAME = "app_data";

    static readonly SHARED<SAVE_MANAGER?> instance = new();

    public static readonly SIGNAL<SAVE_MANAGER_ON_DESTROY_DELEGATE> on_destroy = new() { may_go_unheard = true };

    public static bool is_valid => instance.is_valid;

    /// <summary>The device record.</summary>
    public APP_DATA app_data { get; protected set; } = new();

    public abstract void save_instance();

    public abstract void load_instance();

    public abstract void reset_instance();

    /// <summary>Loads what is stored and makes this the save manager, unless there is one.</summary>
    public void init_instance()
    {
        if (instance.is_valid)
            return;

        load_instance();
        instance.value = this;
    }

    /// <summary>False when there was no record to read, so that the new one should be written.</summary>
    protected bool load_app_data()
    {
        var stored = load_body<APP_DATA>(APP_DATA_FILE_NAME);
        app_data = stored ?? new APP_DATA();
        app_data.start_run();
        return stored != null;
    }

    protected override void OnDestroyed()
    {
        if (instance.value != this)
            return;

        instance.value = default;
        on_destroy.raise?.Invoke(this);
    }
}
