/*
 * Checks the message popup: its text, its buttons, which callback an answer reaches and when, and
 * who has the keyboard focus afterwards. The constructor loads the popup's scene and switches the
 * popup off, so that Show is what brings it up. Show passes callbacks that write "yes" or "no"
 * into answers, and the tests compare that list after presses and elapsed time. Dispose checks
 * that no popup is left counted as active.
 */
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Screens;

public sealed class MessagePopupTests : GameTest
{
    readonly GENERIC_POPUP popup;
    readonly List<string> answers = [];

    public MessagePopupTests() : base(withAssets: true)
    {
        World.Scenes.Load("Assets/Scenes/Popups/Message");
        World.Step();
        popup = World.Scenes.Active.Roots[0].GetBelow<GENERIC_POPUP>()!;
        popup.Node.SetActive(false);
    }

    public override void Dispose()
    {
        // any_active_popup is static and would carry over into the next test. Destroying the popup
        // and stepping once must clear it, even when a test leaves a message open, and this needs
        // the world before the base disposes of it.
        popup.Node.Destroy();
        World.Step();
        Assert.False(GENERIC_POPUP.any_active_popup);
        base.Dispose();
    }

    [Theory]
    [InlineData("Your energy is back", "Your energy is back.")]
    [InlineData("Ready?", "Ready?")]
    [InlineData("Ready (nearly)", "Ready (nearly)")]
    [InlineData("  ", "  ")]
    public void A_body_ends_like_a_sentence(string body, string shown)
    {
        // A full stop is added only to "Your energy is back". A body that ends in a question mark
        // or a bracket, or is blank, stays as it is.
        Show(new() { body = body });

        Assert.Equal(shown, popup.body_text!.Text);
    }

    [Theory]
    [InlineData("Yes", "", "only")]
    [InlineData("Yes", "No", "ok cancel")]
    [InlineData("", "No", "cancel")]
    public void There_is_one_button_for_each_answer(string ok, string cancel, string buttons)
    {
        Show(new() { body = "Well?", ok_text = ok, cancel_text = cancel });

        // A lone ok text uses only_button. Two texts use the left button, whose node is named
        // "ok", and the right one, named "cancel". A lone cancel text keeps to the right button.
        var shown = new[] { popup.only_button, popup.left_button, popup.right_button }.Where(button => button!.Node.ActiveSelf);
        Assert.Equal(buttons, string.Join(' ', shown.Select(button => button!.Node.Name)));
    }

    [Theory]
    [InlineData("", false, "yes")]
    [InlineData("No", false, "no")]
    [InlineData("No", true, "")]
    public void The_back_key_declines_unless_that_would_cost_something(string cancel, bool mustChoose, string answer)
    {
        Show(new() { body = "Well?", ok_text = "Yes", cancel_text = cancel, must_choose = mustChoose });

        // Without a cancel text the back key counts as ok. With one it declines, and with
        // must_choose it gives no answer at all.
        popup.back_key_pressed();

        Assert.Equal(answer, string.Concat(answers));
    }

    [Fact]
    public void The_first_answer_counts_and_may_wait_until_the_popup_has_gone()
    {
        Show(new() { body = "Well?", ok_text = "Yes", cancel_text = "No", callbacks_on_disappear = true });

        // Both presses fall into the same frame and the first wins. Its callback is held back
        // until the popup has gone, so answers is still empty here.
        popup.left_button!.Press();
        popup.right_button!.Press();
        Assert.Empty(answers);
        World.Run(1);

        Assert.Equal(["yes"], answers);
        Assert.False(popup.Node.ActiveSelf);
    }

    [Fact]
    public void A_message_that_cannot_be_dismissed_takes_one_press_a_frame_and_stays()
    {
        Show(new() { body = "Well?", ok_text = "Again", not_dismissible = true });

        popup.only_button!.Press();
        // This press shares a frame with the one before and is dropped. After the step a new frame
        // begins and the third press counts, which makes two answers out of three presses.
        popup.only_button.Press();
        World.Step();
        popup.only_button.Press();
        World.Run(1);

        Assert.Equal(["yes", "yes"], answers);
        Assert.True(GENERIC_POPUP.any_active_popup);
    }

    [Fact]
    public void A_message_that_stays_may_be_dismissed_by_its_own_answer()
    {
        // Show is not used because this callback must call dismiss while the popup is still
        // handling the press. Dispose would fail if the popup stayed counted as active.
        popup.show_popup_with_callback(new() { body = "Well?", cancel_text = "No", not_dismissible = true }, null, () =>
        {
            answers.Add("no");
            popup.dismiss();
        });

        popup.right_button!.Press();

        Assert.Equal(["no"], answers);
    }

    [Fact]
    public void A_late_answer_to_the_question_whether_it_still_holds_leaves_the_next_message_alone()
    {
        Action<float>? answer = null;
        var asked = 0;
        Show(new() { body = "The server rests", poll_seconds = 1 }, check: given => (answer, asked) = (given, asked + 1));
        World.Run(1.1f);
        // Answering 5 puts the next question off by five seconds: after 4.9 seconds asked is still
        // 1, after 5.1 it is 2.
        answer!(5);
        World.Run(4.9f);
        Assert.Equal(1, asked);
        World.Run(.2f);
        Assert.Equal(2, asked);

        Show(new() { body = "Good news" });
        // The second question is answered only after another message has taken its place. The
        // answer must not close that message, which is still up a second later.
        answer(0);
        World.Run(1);
        Assert.True(popup.Node.ActiveSelf);

        popup.show_or_hide(null, null, null, null);
        World.Run(1);
        // Two messages were shown, yet the list holds a single "no".
        Assert.Equal(["no"], answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_had_the_keys_has_them_again_when_the_message_has_gone_unless_they_were_taken(bool areTaken)
    {
        var (before, other) = (AddRoot("before"), AddRoot("other"));
        World.Input.Focus.MoveTo(before);
        Show(new() { body = "Leave?", ok_text = "Leave", cancel_text = "Stay" });
        // The second message replaces the first while the popup has the focus. The focus must
        // still go back to the node that had it before the first one.
        Show(new() { body = "Really?", ok_text = "Leave", cancel_text = "Stay" });
        Assert.Equal(popup.left_button!.Node, World.Input.Focus.Current);

        popup.right_button!.Press();
        // Moving the focus while the popup is leaving counts as taking the keys, and the popup
        // must not pull them back.
        if (areTaken)
            World.Input.Focus.MoveTo(other);
        World.Run(1);

        Assert.Equal(areTaken ? other : before, World.Input.Focus.Current);
    }

    void Show(GENERIC_POPUP_PARAMS options, GENERIC_POPUP_CANCEL_CHECK_ACTION? check = null) =>
        popup.show_popup_with_callback(options, () => answers.Add("yes"), () => answers.Add("no"), check);
}
