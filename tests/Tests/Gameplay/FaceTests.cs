using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Gameplay;

public sealed class FaceTests : GameTest, IDisposable
{
    readonly World world;
    readonly PROWLER prowler;

    public FaceTests()
    {
        world = GameWorld.Make(Host, AssetFolder.OfProgram());
        PROWLER_CONTENT_MANAGER.init([new PROWLER_CONTENT { Id = "vorrak", image_prefix = "vorrak" }]);
        prowler = world.Files.Create("ProwlerFace").Get<PROWLER>()!;
        prowler.Node.MoveTo(world.Scenes.Active);
        prowler.set_id("vorrak");
    }

    public void Dispose() => prowler.Node.Destroy();

    string Shown => (Image.IsBlending ? Image.To : Image.Picture)!.Name.Split('_', 2)[1];

    CrossFade Image => prowler.expression_fader!.image;

    void Run(double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            world.Step();
    }

    [Fact]
    public void It_calms_down_by_itself_unless_it_shall_stay_as_it_is()
    {
        Assert.Equal("IDLE", Shown);

        prowler.set_happy_action(should_disable_auto_idle: false);
        Run(0.6);
        Assert.Equal("HAPPY", Shown);
        Run(1);
        Assert.Equal("IDLE", Shown);

        prowler.set_happy_action(should_disable_auto_idle: true);
        Run(10);
        Assert.Equal("HAPPY", Shown);

        prowler.set_default_texture();
        Assert.Equal("IDLE", Shown);
    }

    [Fact]
    public void It_holds_still_while_the_game_is_paused()
    {
        prowler.set_sad_action();
        Run(0.05);
        prowler.expression_fader!.pause_game();
        var fade = Image.Fade;
        Run(1);
        Assert.Equal(fade, Image.Fade);

        prowler.expression_fader.resume_game();
        Run(1);
        Assert.False(Image.IsBlending);
    }

    [Fact]
    public void What_happens_while_it_changes_is_shown_next()
    {
        prowler.set_answer_action();
        Run(0.05);
        prowler.set_sad_action();
        prowler.set_lose_action();
        Run(0.05);
        Assert.Equal("ANSWER", Shown);

        Run(5);
        Assert.Equal("LOSE", Shown);
    }
}
