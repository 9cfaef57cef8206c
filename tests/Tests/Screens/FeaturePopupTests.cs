/*
 * Checks that a popup blurs the scene behind it, fades out once and lets those who wait for its
 * end go on. The constructor puts a camera and the popup on canvases of their own, shows the popup
 * and runs a second, so each test begins with it fully there. The tests then close it by a button,
 * by waiting for its end, or by taking its node away.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Tests.Screens;

public class FeaturePopupTests : GameTest
{
    readonly Camera camera;
    readonly F2P_POPUP popup;

    public FeaturePopupTests() : base(withAssets: true)
    {
        camera = AddCanvas("camera").Add<Camera>();
        var node = World.Files.Create("Popup", AddCanvas("sheet"));
        popup = node.Add(new F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS { blur_bg_when_appears = true });
        popup.show();
        World.Run(1);
    }

    [Fact]
    public void The_scene_behind_is_blurred_while_it_is_there()
    {
        Assert.True(camera.Blur > 0);

        popup.cancel_button_pressed();
        World.Run(1);

        Assert.Equal(0, camera.Blur);
        Assert.False(popup.Node.ActiveSelf);
        Assert.False(F2P_POPUP.any_active_popup);
    }

    [Theory]
    [InlineData("disappears")]
    [InlineData("is switched off")]
    [InlineData("is destroyed")]
    public void Whoever_waits_for_its_end_goes_on_however_it_ends(string end)
    {
        var waiting = popup.hide_and_wait_until_disappeared_async();
        World.Step();
        Assert.False(waiting.IsCompleted);

        // "disappears" matches neither branch: the popup is then simply left to finish its fade.
        if (end == "is switched off")
            popup.Node.SetActive(false);
        else if (end == "is destroyed")
            popup.Node.Destroy();
        World.Run(1);

        Assert.True(waiting.IsCompletedSuccessfully);
        // Asked again after the end, it must answer at once, since there is no further
        // disappearing that could complete the wait.
        Assert.True(popup.hide_and_wait_until_disappeared_async().IsCompletedSuccessfully);
        Assert.False(F2P_POPUP.any_active_popup);
    }

    [Fact]
    public void A_second_press_does_not_bring_it_back_into_view()
    {
        popup.ok_button_pressed();
        World.Step(5);
        var alpha = popup.Node.Get<CanvasGroup>()!.Alpha;

        popup.ok_button_pressed();

        Assert.Equal(alpha, popup.Node.Get<CanvasGroup>()!.Alpha);
        // Shows that the fade was caught halfway. At 0 or 1 the two values could be equal without
        // saying anything about the second press.
        Assert.InRange(alpha, 0.01, 0.99);
    }

    Node AddCanvas(string name) => AddRoot(name).Add<Canvas>().Node;
}
