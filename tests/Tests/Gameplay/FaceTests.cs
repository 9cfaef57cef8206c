/*
 * Checks how a prowler's face changes, stays and calms down. The constructor registers one
 * prowler, makes its face from the shipped assets, places it in the active scene and gives it the
 * id. The tests then call its actions and run the world for as long as a change needs.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Gameplay;

public sealed class FaceTests : GameTest
{
    readonly PROWLER prowler;

    public FaceTests() : base(withAssets: true)
    {
        PROWLER_CONTENT_MANAGER.init([new PROWLER_CONTENT { Id = "vorrak", image_prefix = "vorrak" }]);
        prowler = World.Files.Create("ProwlerFace").Get<PROWLER>()!;
        prowler.Node.MoveTo(World.Scenes.Active);
        prowler.set_id("vorrak");
    }

    /// <summary>
    /// During a blend the picture it leads to counts. Only the first underscore splits the name, so
    /// "vorrak_IDLE" gives IDLE, and a prefix with an underscore of its own would break this.
    /// </summary>
    string Shown => (Image.IsBlending ? Image.To : Image.Picture)!.Name.Split('_', 2)[1];

    CrossFade Image => prowler.expression_fader!.fader_image;

    [Fact]
    public void It_calms_down_by_itself_unless_it_shall_stay_as_it_is()
    {
        Assert.Equal("IDLE", Shown);

        prowler.set_happy_action(should_disable_auto_idle: false);
        World.Run(0.6);
        Assert.Equal("HAPPY", Shown);
        World.Run(1);
        Assert.Equal("IDLE", Shown);

        prowler.set_happy_action(should_disable_auto_idle: true);
        World.Run(10);
        Assert.Equal("HAPPY", Shown);

        prowler.set_default_texture();
        Assert.Equal("IDLE", Shown);
    }

    [Fact]
    public void It_holds_still_while_the_game_is_paused()
    {
        prowler.set_sad_action();
        // Long enough for the blend to begin and too short for it to end, so there is a change
        // that can be held.
        World.Run(0.05);
        prowler.expression_fader!.pause_game();
        var fade = Image.Fade;
        World.Run(1);
        Assert.Equal(fade, Image.Fade);

        prowler.expression_fader.resume_game();
        World.Run(1);
        Assert.False(Image.IsBlending);
    }

    [Fact]
    public void What_happens_while_it_changes_is_shown_next()
    {
        prowler.set_answer_action();
        World.Run(0.05);
        prowler.set_sad_action();
        prowler.set_lose_action();
        World.Run(0.05);
        // Two more faces were asked for during the blend. ANSWER stays its goal, and the later
        // request, LOSE, is what shows in the end.
        Assert.Equal("ANSWER", Shown);

        World.Run(5);
        Assert.Equal("LOSE", Shown);
    }
}
