/*
 * Drives SHADER_FADER through a small subclass, Face, and reads the result from the CrossFade
 * image that it controls. The constructor builds a world of its own with the program's assets, and
 * leaves the calm picture loaded and shown. Each test then loads another picture over several
 * frames and steps this world by hand, since the one of the base class knows nothing of the node.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Game;

namespace Kelvo.Tests.Visuals;

public class FaderTests : GameTest
{
    readonly World world;
    readonly CrossFade image;
    readonly Face face;

    public FaderTests()
    {
        world = GameWorld.Make(Host, AssetFolder.OfProgram());
        var node = new Node(world, "face");
        image = node.Add<CrossFade>();
        face = node.Add<Face>();
        // The face needs its image before the node enters the scene and before a picture is
        // loaded.
        face.fader_image = image;
        node.MoveTo(world.Scenes.Active);
        // Not spread over frames, so the picture is there as soon as the call returns and the
        // tests can compare with it without a step.
        face.load_image("icons#icon-gold", start_black: false, over_frames: false, Mood.Calm);
    }

    enum Mood
    {
        Calm,
        Happy,
        Missing,
    }

    [Fact]
    public void A_picture_blends_into_the_next_and_holds_still_while_the_game_is_paused()
    {
        var calm = face.get_fader_image(Mood.Calm);
        Assert.Equal((calm, false), (image.Picture, image.IsBlending));

        var loaded = 0;
        face.load_image("icons#icon-cash", start_black: false, over_frames: true, Mood.Happy, () => loaded++);
        Run(2);
        Assert.Equal(1, loaded);

        face.Show(Mood.Happy);
        // 16 frames bring the blend to about half, so the whole takes some 32. The 60 paused
        // frames below would have finished it, and the 20 after them do.
        Run(16);
        Assert.Equal((calm, face.get_fader_image(Mood.Happy)), (image.From, image.To));
        Assert.Equal(.5f, image.Fade, .05);

        face.pause_game();
        Run(60);
        Assert.Equal(.5f, image.Fade, .05);

        face.resume_game();
        Run(20);
        Assert.Equal((1, 1), (image.Fade, face.Finished));
    }

    [Fact]
    public void Who_waits_for_a_picture_is_told_also_when_it_is_missing()
    {
        var told = 0;
        face.load_image("icons#no-such-picture", start_black: false, over_frames: true, Mood.Missing, () => told++);
        Run(3);

        Assert.Equal(1, told);
        // The callback tells that loading is over, not that it succeeded; has_fader_image tells
        // that.
        Assert.False(face.has_fader_image(Mood.Missing));
    }

    void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step();
    }

    sealed class Face : SHADER_FADER<Mood>
    {
        public int Finished { get; private set; }

        public void Show(Mood mood)
        {
            // start_crossfade takes no argument: the key has to be set first, as it names the
            // picture to blend to.
            current_texture_key = mood;
            start_crossfade();
        }

        protected override Mood get_default_texture_key() => Mood.Calm;

        protected override void crossfading_finished() => Finished++;
    }
}
