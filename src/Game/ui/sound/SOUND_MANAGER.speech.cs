/*
 * Lets one speech be heard at a time and keeps later requests in delayed_speech, in their order.
 * play_speech picks a variant, and play_speech_variant speaks it or puts it in the list.
 * update_speech polls the source: when it is silent, the callback of the finished speech comes
 * first, then the next entry of the list.
 */
using Kelvo.Engine.Sound;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

public partial class SOUND_MANAGER
{
    /// <summary>
    /// Equals no index, so play_speech excludes nothing while no last variant is known.
    /// </summary>
    const int NO_VARIANT = int.MinValue;

    readonly List<(SPEECH_ID id, int variant, Action? callback)> delayed_speech = [];

    SoundSource? speech_object;
    Action? speech_callback;
    bool speech_paused;
    long frame_last_speech_played = int.MinValue;

    public virtual bool speech_is_enabled() => true;

    public virtual float get_speech_volume() => FULL_VOLUME;

    public virtual int get_last_variant_played(SPEECH_ID speech_id) => NO_VARIANT;

    public virtual void set_last_variant_played(SPEECH_ID speech_id, int variant)
    {
    }

    /// <summary>One of the recordings of it, by chance, but not the same twice in a row.</summary>
    public void play_speech(SPEECH_ID speech_id, Action? callback = null)
    {
        if (speech_id == SPEECH_ID.NONE || !speech_is_enabled())
            return;

        // With three recordings and variant 1 spoken last, the choice is between 0 and 2. A sole
        // recording excludes itself, and the fallback 0 then plays it again.
        var last_variant = get_last_variant_played(speech_id);
        var variants = Enumerable.Range(0, get_sound_info(get_speech_id(speech_id)).get_num_audio_clip_variants())
            .Where(variant => variant != last_variant)
            .ToArray();
        play_speech_variant(speech_id, variants.Length > 0 ? ARRAY.get_random_item(variants) : 0, callback);
    }

    /// <summary>Waits until nobody speaks.</summary>
    public void play_speech_variant(SPEECH_ID speech_id, int variant, Action? callback = null)
    {
        if (speech_id == SPEECH_ID.NONE || !speech_is_enabled())
            return;

        // An id that waits already is not added twice, and the callback of the repeated request is
        // dropped. When the source is silent, a waiting id may go ahead, which is how
        // update_speech gets its entry through.
        var is_waiting = delayed_speech.Exists(speech => speech.id == speech_id);
        if (get_speech_source().IsPlaying || (delayed_speech.Count > 0 && !is_waiting))
        {
            if (!is_waiting)
                delayed_speech.Add((speech_id, variant, callback));
            return;
        }

        // Set before the clip is looked up, so a speech without a recording still gets its
        // callback from update_speech.
        speech_callback = callback;
        speech_paused = false;
        set_last_variant_played(speech_id, variant);

        var sound_info = get_sound_info(get_speech_id(speech_id));
        if (sound_info.get_audio_clip(variant) is not { } clip)
            return;

        get_speech_source().PlayOnce(clip, get_speech_volume() * sound_info.get_default_volume());
        frame_last_speech_played = ENGINE.world.Clock.FrameNumber;
    }

    public void stop_speech()
    {
        speech_callback = null;
        get_speech_source().Stop();
    }

    public void skip_speech()
    {
        // Called before stopping: while the source still plays, speech that the callback asks for
        // goes into the list and outlives stop_speech().
        speech_callback?.Invoke();
        stop_speech();
    }

    public void pause_speech()
    {
        get_speech_source().Pause();
        speech_paused = true;
    }

    public void resume_speech()
    {
        get_speech_source().Resume();
        speech_paused = false;
    }

    /// <summary>
    /// The callbacks of the waiting entries are dropped uncalled; what is being spoken goes on.
    /// </summary>
    public void remove_all_delayed_speech() => delayed_speech.Clear();

    public Action? get_current_speech_callback() => speech_callback;

    void update_speech()
    {
        if (speech_paused || get_speech_source().IsPlaying)
            return;

        var finished_callback = speech_callback;
        // Cleared first, as the callback may start a speech that has a callback of its own.
        speech_callback = null;
        finished_callback?.Invoke();

        // The callback may just have started C and queued D. Going on would lose D:
        // play_speech_variant would find the source busy and D waiting, and return, and RemoveAt
        // would then remove it.
        if (delayed_speech.Count == 0 || frame_last_speech_played == ENGINE.world.Clock.FrameNumber)
            return;

        var (speech_id, variant, callback) = delayed_speech[0];
        play_speech_variant(speech_id, variant, callback);
        // Removed after the call: with A and B waiting, an A taken out first would find B in the
        // list and be queued again behind it.
        delayed_speech.RemoveAt(0);
    }

    void reset_speech()
    {
        // speech_callback stays, so update_speech still calls it once the source is silent.
        delayed_speech.Clear();
        speech_paused = false;
    }

    SoundSource get_speech_source() => speech_object ??= make_source("SpeechObject");
}
