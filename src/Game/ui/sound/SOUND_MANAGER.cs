using Kelvo.Engine.Sound;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>Plays every sound of the game, through sources that live on while scenes change.</summary>
public partial class SOUND_MANAGER
{
    static readonly SHARED<SOUND_MANAGER?> sound_manager = new();

    readonly Dictionary<SOUND_ID, SOUND_INFO> sound_infos = [];

    SOUND_UPDATER? updater;

    public static bool is_valid => sound_manager.value != null;

    public static SOUND_MANAGER get() => sound_manager.value ??= new SOUND_MANAGER();

    public static void set_sound_manager(SOUND_MANAGER? manager) => sound_manager.value = manager;

    /// <summary>Starts anew in silence. Who waits for the end of a sound is told in the next frame.</summary>
    public virtual void init()
    {
        reset_sound_infos();
        destroy_sources(sfx_object);
        reset_music();
        reset_speech();
    }

    public virtual void init_sound_infos(bool in_menus)
    {
    }

    public void add_sound_info(SOUND_ID sound_id, string file, float volume, SFX_GROUP group)
    {
        if (sound_infos.ContainsKey(sound_id))
            GLOBAL.ERROR_PRINT($"Already added sound info for {sound_id}");
        else
            sound_infos.Add(sound_id, new SOUND_INFO(sound_id, file, volume, group));
    }

    public void add_sound_info(SOUND_ID sound_id, string file, SFX_GROUP group) => add_sound_info(sound_id, file, DEFAULT_VOLUME, group);

    public void replace_sound_info(SOUND_ID sound_id, SOUND_INFO sound_info)
    {
        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(sound_infos.ContainsKey(sound_id), $"No existing sound_info for {sound_id}"))
            sound_infos[sound_id] = sound_info;
    }

    public void reset_sound_infos() => sound_infos.Clear();

    /// <summary>A sound without a recording plays nothing.</summary>
    public SOUND_INFO get_sound_info(SOUND_ID sound_id)
    {
        if (sound_infos.TryGetValue(sound_id, out var sound_info))
            return sound_info;

        GLOBAL.ASSERT_MESSAGE($"ERROR playing SOUND_ID.{sound_id}:it has no recording");
        return new SOUND_INFO(SOUND_ID.NONE, "");
    }

    /// <summary>Whoever waits for the end of a sound is called from here, once a frame.</summary>
    public void update_callback_timers()
    {
        update_speech();
        update_music();
    }

    SoundSource make_source(string name)
    {
        updater ??= make_kept_object("SoundManager").Add(new SOUND_UPDATER(this));
        return make_kept_object(name).Add<SoundSource>();
    }

    static Node make_kept_object(string name)
    {
        var node = new Node(ENGINE.world, name);
        node.MoveTo(ENGINE.world.Scenes.Kept);
        return node;
    }

    static void destroy_sources<T>(T?[] sources) where T : Component
    {
        foreach (var source in sources)
            source?.Node.Destroy();
        Array.Clear(sources);
    }
}
