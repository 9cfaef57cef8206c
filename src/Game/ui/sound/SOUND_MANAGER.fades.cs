namespace Kelvo.Game;

public partial class SOUND_MANAGER
{
    public const float MUSIC_FADE_OUT_NUM_SECONDS = .66f;

    readonly List<MUSIC_FADE_OUT> fading_out = [];
    Action? faded_out_callbacks;

    /// <summary>Fades all music, then calls back: at once if there is none, and also when other music takes over.</summary>
    /// <param name="invoker">Who asks. It is called back even if it is gone by then.</param>
    public void fade_out_music(Component invoker, Action? callback, float num_seconds)
    {
        foreach (var group in music_groups)
        {
            var fader = get_fader(group);
            if (fader is { is_playing: true, disabled: false })
                fading_out.Add(new MUSIC_FADE_OUT(fader, num_seconds));
        }

        // A bed must not begin because its sting has faded.
        music_callback = null;
        forget_music();

        if (fading_out.Count == 0)
            callback?.Invoke();
        else
            faded_out_callbacks += callback;
    }

    internal void update_fades()
    {
        if (fading_out.RemoveAll(fade => fade.update()) == 0 || fading_out.Count > 0)
            return;

        var callbacks = faded_out_callbacks;
        faded_out_callbacks = null;
        callbacks?.Invoke();
    }
}
