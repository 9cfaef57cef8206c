/*
 * Fills the sound manager with this game's recordings and asks the saved settings whether effects,
 * music and speech may play. get() puts a manager of this class in the shared place but does not
 * call init(), which registers the recordings. Starting music by its id, or as a sting with a bed,
 * also notes in music_to_resume what to bring back later.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>The sounds of this game, as the player has switched them on or off.</summary>
public partial class KELVO_SOUND_MANAGER : SOUND_MANAGER
{
    /// <summary>What plays when the player switches the music back on.</summary>
    public static readonly SHARED<MUSIC_ID> music_to_resume = new();

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    public static new KELVO_SOUND_MANAGER get()
    {
        // The base get() would create a plain manager where there is none, hence is_valid first. A
        // plain one that exists already is replaced below, after the assertion.
        if (is_valid && SOUND_MANAGER.get() is KELVO_SOUND_MANAGER existing)
            return existing;

        GLOBAL.ASSERT_MESSAGE(!is_valid, "A sound was asked for before the game's sounds were there");
        var manager = new KELVO_SOUND_MANAGER();
        set_sound_manager(manager);
        return manager;
    }

    public override void init()
    {
        // Must come first, since it clears the table of recordings that the next call fills.
        base.init();
        init_sound_infos(in_menus: true);
    }

    public override void init_sound_infos(bool in_menus)
    {
        if (!in_menus)
            return;

        foreach (var (id, file) in recordings)
            add_sound_info(id, file, SFX_GROUP.GENERIC);
    }

    public override bool should_loop(MUSIC_ID music_id) => SOUND_STYLE.should_loop(music_id);

    public override bool sfx_are_enabled() => app_data.get_sfx_enabled();

    public override bool music_is_enabled() => app_data.get_music_enabled();

    public override bool speech_is_enabled() => app_data.get_speech_enabled();

    public override bool is_music_playing(MUSIC_GROUP group) => music_is_enabled() && base.is_music_playing(group);

    public override void play_music(MUSIC_ID music_id, Action? finished_callback = null)
    {
        base.play_music(music_id, finished_callback);
        // Noted even when music is switched off and the base call has returned without playing.
        music_to_resume.value = music_id;
    }

    // A sting that is resumed by itself would end in silence.
    public override void play_sting(MUSIC_ID sting, MUSIC_ID bed)
    {
        base.play_sting(sting, bed);
        // base.play_sting goes through play_music, which notes the sting, so the bed has to
        // overwrite it afterwards.
        music_to_resume.value = bed;
    }
}
