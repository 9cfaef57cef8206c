using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void GAMEPLAY_SCREEN_FINISHED_DELEGATE();

public delegate void GAMEPLAY_SCREEN_TIME_EXPIRED_DELEGATE();

public delegate void GAMEPLAY_SCREEN_RESULT_KNOWN_DELEGATE();

public delegate void GAMEPLAY_SCREEN_PAUSED_DELEGATE();

/// <summary>Says something that ends the round.</summary>
/// <param name="key">Of the texts: they end in _TITLE, _TEXT and _OK.</param>
public delegate void GAMEPLAY_SCREEN_MESSAGE_DELEGATE(string key, Action answered);

/// <summary>
/// A screen within a round. It runs while <see cref="can_update"/> is set, can be paused, and tells its scene when it has
/// finished.
/// </summary>
public abstract partial class GAMEPLAY_SCREEN : MIRL_BASE_SCREEN
{
    protected const string HIDDEN_ANIM_NAME = "Hidden";

    public static readonly SIGNAL<GAMEPLAY_SCREEN_FINISHED_DELEGATE> gameplay_screen_finished_delegate = new();

    /// <summary>The clock has run out: nothing may be pressed any more.</summary>
    public static readonly SIGNAL<GAMEPLAY_SCREEN_TIME_EXPIRED_DELEGATE> gameplay_screen_time_expired_delegate = new();

    /// <summary>The service has answered, or can't now. The end may be seen for a while yet.</summary>
    public static readonly SIGNAL<GAMEPLAY_SCREEN_RESULT_KNOWN_DELEGATE> gameplay_screen_result_known_delegate = new();

    public static readonly SIGNAL<GAMEPLAY_SCREEN_PAUSED_DELEGATE> gameplay_screen_paused_delegate = new();

    public static readonly SIGNAL<GAMEPLAY_SCREEN_MESSAGE_DELEGATE> gameplay_screen_message_delegate = new();

    /// <summary>The screen's own course goes on.</summary>
    public bool can_update { get; protected set; }

    public bool is_paused { get; private set; }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        can_update = true;
    }

    /// <summary>Stops the screen; the round decides what follows.</summary>
    public virtual void on_disconnect() => can_update = false;

    public virtual void pause_button_pressed() => pause_game();

    /// <summary>Opens the pause menu. The clock runs on, or answers could be looked up meanwhile.</summary>
    public void pause_game()
    {
        if (is_paused)
            return;

        is_paused = true;
        pause_game_body();
        gameplay_screen_paused_delegate.raise?.Invoke();
    }

    public void resume_game()
    {
        if (!is_paused)
            return;

        is_paused = false;
        run_pending_cheat();
        resume_game_body();

        if (can_resume_music())
            SOUND_MANAGER.get().resume_music();

        SOUND_MANAGER.get().resume_speech();
        can_update = true;
    }

    public void post_finished_event()
    {
        can_update = false;
        gameplay_screen_finished_delegate.raise?.Invoke();
    }

    protected static void post_time_expired_event() => gameplay_screen_time_expired_delegate.raise?.Invoke();

    protected static void show_message(string key, Action answered) => gameplay_screen_message_delegate.raise?.Invoke(key, answered);

    /// <summary>Called in each frame in which its course goes on: its clock and its <see cref="CLOCKWORK{STATE}"/> run here.</summary>
    protected virtual void update_body()
    {
    }

    protected virtual void pause_game_body()
    {
    }

    protected virtual void resume_game_body()
    {
    }

    protected virtual bool can_resume_music() => true;

    protected override void OnCreated()
    {
        can_update = true;
        is_paused = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PAUSE_MENU.pause_menu_dismissed_delegate.listen(this, resume_game);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (can_update && !is_standing_still && !PARENT_SCENE.is_loading)
            update_body();
    }

    // What is switched off while it is paused must not keep the music paused.
    protected override void OnDisabled()
    {
        resume_game();
        base.OnDisabled();
    }

    public virtual void set_camera(Camera? new_camera)
    {
        if (Node.Parent?.Get<Canvas>() is { } canvas)
            canvas.Camera = new_camera;
    }
}
