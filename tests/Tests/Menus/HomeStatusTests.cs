/*
 * Puts a fixed status text into the test backend, opens the menus, and reads from the generic
 * popup what the player is told. The status has to be in place before the menus open, because the
 * tests expect the message right after that. One test then changes the status under the open popup
 * to see it stay or close by itself. The others cover which message wins and how it can be
 * dismissed.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Menus;

/// <summary>What the player hears at home of a server that is closed, or too new for this game.</summary>
public class HomeStatusTests : PlayedMenus
{
    const string Store = "https://store.example/game";
    const string Closed = """{ "maintenance_title": "Closed", "maintenance_reason": "We polish the lamps.", "maintenance_ok": "Fine", "maintenance_retry": 10 }""";

    static GENERIC_POPUP Message => Menus.generic_popup.obj;

    [Fact]
    public void A_maintenance_is_announced_looked_after_and_over_by_itself()
    {
        Backend.FixedFile = Closed;
        OpenMenus();
        Assert.True(GENERIC_POPUP.any_active_popup);
        Assert.Equal("We polish the lamps.", Message.body_text!.Text);

        // It still holds, and then nobody answers, which says nothing.
        Step(11 * 60);
        // This is no JSON, so it counts as no answer: the popup must stay, since silence does not
        // prove that the maintenance is over.
        Backend.FixedFile = "?";
        Step(10 * 60);
        Assert.True(GENERIC_POPUP.any_active_popup);

        // A readable status without any maintenance does end it, and the popup goes without a
        // press.
        Backend.FixedFile = "{}";
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);

        // What it has kept back comes now.
        Assert.True(Menus.welcome_popup.obj.is_popup_active);
    }

    [Theory]
    [InlineData("", """{ "minimum_android_version": "99.0.0" }""", "")]
    [InlineData(Store, """{ "minimum_android_version": "99.0.0" }""", "There is a new version, and the doors of this one are closed.")]
    [InlineData(Store, """{ "minimum_android_build": 9999999 }""", "There is a new version, and the doors of this one are closed.")]
    [InlineData(Store, """{ "minimum_android_version": "99.0.0", "maintenance_reason": "We polish the lamps." }""", "There is a new version, and the doors of this one are closed.")]
    [InlineData(Store, """{ "minimum_android_version": "no version" }""", "")]
    [InlineData(Store, """{ "maintenance_reason": "We polish the lamps." }""", "We polish the lamps.")]
    public void Only_who_can_get_a_newer_game_has_to(string store, string status, string message)
    {
        // The first two rows differ just in this page, and just the second blocks the player. In
        // the fourth row the version wins over the maintenance, and in the fifth an unreadable
        // version demands nothing.
        KELVO_UTILITIES.store_page.value = store;
        Backend.FixedFile = status;
        OpenMenusAsOldHand();

        Assert.Equal(message != "", GENERIC_POPUP.any_active_popup);
        if (message != "")
            Assert.Equal(message, Message.body_text!.Text);
    }

    [Fact]
    public void A_message_that_names_no_button_can_be_closed()
    {
        Backend.FixedFile = """{ "maintenance_reason": "We polish the lamps." }""";
        OpenMenusAsOldHand();

        // The status names no maintenance_ok here, so the close button is the way out that must
        // work.
        Click(Message.close_button!.Node);
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
    }
}
