/*
 * Holds the clips of one sound together with its default volume and its group. The constructor
 * looks the clips up by file name, and playback later asks for one of them by index. An index
 * without a clip gives null, which the code that plays music, effects and speech takes as nothing
 * to play.
 */
using Kelvo.Engine.Sound;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

public partial class SOUND_MANAGER
{
    /// <summary>A recording with all its variants, and how it is played unless somebody says otherwise.</summary>
    public class SOUND_INFO
    {
        readonly SOUND_ID sound_id;
        readonly float default_volume;
        readonly SFX_GROUP group;
        readonly List<SoundClip> audio_clips = [];

        public SOUND_INFO(SOUND_ID sound_id, string filename, float default_volume = DEFAULT_VOLUME, SFX_GROUP group = SFX_GROUP.GENERIC)
        {
            this.sound_id = sound_id;
            this.default_volume = default_volume;
            this.group = group;
            // An empty name asks for no file: the sound has no clips and no assertion is raised,
            // or the other constructor adds its clip afterwards.
            if (filename == "")
                return;

            load(filename);
            GLOBAL.ASSERT_MESSAGE(audio_clips.Count > 0, $"Could not find any files for SOUND ID: {sound_id}");
        }

        /// <summary>The same sound from another recording.</summary>
        public SOUND_INFO(SOUND_INFO sound_info, string filename, SoundClip? clip)
            : this(sound_info.sound_id, "", sound_info.default_volume, sound_info.group)
        {
            // The name serves just for the message. The given clip becomes the one variant,
            // whatever number the other sound had.
            GLOBAL.ASSERT_MESSAGE(clip != null, $"No clip for SOUND ID: {sound_id}, {filename}");
            if (clip != null)
                audio_clips.Add(clip);
        }

        public SOUND_ID get_sound_id() => sound_id;
        public float get_default_volume() => default_volume;
        public SFX_GROUP get_group() => group;
        public int get_num_audio_clip_variants() => audio_clips.Count;
        public SoundClip? get_audio_clip(int variant = 0) => audio_clips.ElementAtOrDefault(variant);

        // One file of exactly that name, or variants that end in _01, _02 and so on.
        void load(string filename)
        {
            var sounds = ENGINE.world.Sounds;
            // An exact match wins, and numbered files are then not looked for. Otherwise the count
            // of clips found so far gives the next number, and the search ends at the first gap:
            // with _01, _02 and _04 there are two variants, 0 and 1.
            if (sounds.Find(filename) is { } only_clip)
                audio_clips.Add(only_clip);
            else
                while (sounds.Find($"{filename}_0{audio_clips.Count + 1}") is { } variant)
                    audio_clips.Add(variant);
        }
    }
}
