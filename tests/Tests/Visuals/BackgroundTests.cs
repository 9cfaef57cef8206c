/*
 * Plays the overlay transition of the real background scene and swaps the stage from the handler
 * that BG calls halfway, to prove that the flash hides the swap.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Tests.Visuals;

public class BackgroundTests() : GameTest(withAssets: true)
{
    [Fact]
    public void The_stage_of_a_round_changes_while_the_flash_covers_it()
    {
        World.Scenes.Load("Assets/Scenes/Gameplay/Background");
        World.Step();
        // Roots without a BG below them give null, which OfType drops; Single fails unless just
        // one is left.
        var background = World.Scenes.Active.Roots.Select(root => root.GetBelow<BG>()).OfType<BG>().Single();
        var flash = background.Node.Find("flash")!.Get<CanvasGroup>()!;
        var covered = new List<float>();
        BG.bg_overlay_transition_halfway_delegate.add(Change);

        background.play_anim(BG.ANIMATION.OVERLAY_TRANSITION);
        World.Run(seconds: 1);

        // The signal is static, so the handler goes before the assertions, where a failure would
        // leave it in place for other tests.
        BG.bg_overlay_transition_halfway_delegate.remove(Change);
        // Single also proves that halfway was told once.
        Assert.InRange(Assert.Single(covered), .9f, 1);
        Assert.Equal(("Prowlers_01", "Overlay_Default", 0), (background.animator.Current().Name, background.animator.Current(1).Name, flash.Alpha));
        Assert.True(background.Node.Find("head_to_head")!.IsActive);

        void Change()
        {
            covered.Add(flash.Alpha);
            background.play_anim(BG.ANIMATION.PROWLER_INGAME);
        }
    }
}
