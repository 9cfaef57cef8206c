namespace Kelvo.Game;

public delegate void F2P_SIGNIN_MANAGER_SIGNED_IN_DELEGATE();

public delegate void F2P_SIGNIN_MANAGER_SIGNED_OUT_DELEGATE();

public delegate void F2P_SIGNIN_MANAGER_RECOVER_ACCOUNT_ACCEPTED_DELEGATE();

public delegate void F2P_SIGNIN_MANAGER_RECOVER_ACCOUNT_CANCELLED_DELEGATE();

public delegate void F2P_SIGNIN_MANAGER_ERROR_DELEGATE(string error_message);

public delegate void F2P_SIGNIN_MANAGER_SHOW_RECOVER_POPUP_DELEGATE(PLAYER_INFO player_info, Action ok_callback, Action cancel_callback);

/// <summary>
/// Links the player's account to something that leads back to it, and finds accounts again. It shows nothing itself: scenes
/// have the popups, and whoever has begun a sign-in hears of exactly one outcome.
/// </summary>
public abstract partial class F2P_SIGNIN_MANAGER : Component
{
    const string F2P_SIGNIN_MANAGER_SO_PATH = "f2p_signin_manager_so";

    static readonly SHARED<F2P_SIGNIN_MANAGER?> instance = new();

    F2P_SIGNIN_MANAGER_SO f2p_signin_manager_so = null!;

    public enum SIGN_IN_CONTEXT
    {
        APP_START,
        IN_GAME_SETTINGS,
    }

    // Whoever has asked may have been closed by the time of the outcome.

    /// <summary>The account that is played can be found again from now on.</summary>
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_SIGNED_IN_DELEGATE> signed_in_delegate = new() { may_go_unheard = true };

    /// <summary>An outside service no longer leads to the account that is played.</summary>
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_SIGNED_OUT_DELEGATE> signed_out_delegate = new() { may_go_unheard = true };

    /// <summary>Another account is played now.</summary>
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_RECOVER_ACCOUNT_ACCEPTED_DELEGATE> recover_account_accepted_delegate = new();

    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_RECOVER_ACCOUNT_CANCELLED_DELEGATE> recover_account_cancelled_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_ERROR_DELEGATE> error_delegate = new() { may_go_unheard = true };

    /// <summary>Asks whether to go on with the account that was found.</summary>
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_SHOW_RECOVER_POPUP_DELEGATE> show_recover_popup = new();

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_error_popup = new();

    public static F2P_SIGNIN_MANAGER get() => instance.obj;

    protected static void init<T>() where T : F2P_SIGNIN_MANAGER, new() => instance.value = UTILITIES.create_kept_component<T>();

    protected override void OnCreated()
    {
        f2p_signin_manager_so = World.Files.Read<F2P_SIGNIN_MANAGER_SO>($"Data/{F2P_SIGNIN_MANAGER_SO_PATH}");
        init_google();
    }

    /// <summary>Has the work done. Whatever ends it, whoever has begun it is told.</summary>
    void start(string name, Func<Task> work)
    {
        World.MainThread.Forget(run());

        async Task run()
        {
            try
            {
                await work();
            }
            catch (Exception error)
            {
                if (error is NoConnectivityException)
                    NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, NO_CONNECTION_POPUP.DEFAULT_SHOW_ERROR_SECONDS);

                error_delegate.raise?.Invoke($"{name} error: {error.Message}");
            }
        }
    }
}
