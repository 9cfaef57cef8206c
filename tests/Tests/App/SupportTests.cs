/*
 * Tries out the help desk: the message that a player can copy or mail, and the list of questions.
 * The constructor signs in and starts the sound and help managers, after which the tests open the
 * desk by address or by call and press its buttons. What comes of it is read from the test host,
 * which keeps the clipboard and the addresses that were opened. Popups and answers move over
 * several frames, so steps are taken before their state is checked.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.App;

public sealed class SupportTests : SessionTest
{
    public SupportTests() : base(withAssets: true)
    {
        SignIn();
        KELVO_SOUND_MANAGER.get().init();
        KELVO_HELPSHIFT_MANAGER.init();
    }

    /// <summary>
    /// Looked up anew at each use among the roots that outlive a scene; Single fails if there is no
    /// desk or more than one.
    /// </summary>
    SUPPORT_DESK Desk => World.Scenes.Kept.Roots.Select(root => root.Get<SUPPORT_DESK>()).Single(desk => desk != null)!;

    [Fact]
    public void A_message_tells_whose_game_it_is_about_and_the_last_errors_but_not_who_the_player_is()
    {
        HELPSHIFT_MANAGER.alt_account.value = "A:42";
        // With the two errors below this makes eleven, and the message keeps ten, so "error 1"
        // drops out. Of each error only the first line is told.
        for (var i = 1; i <= 9; i++)
            World.Log.Error($"error {i}\nat some place");
        World.Log.Error($"{Host.DataFolder}/save.json is damaged; so is {Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)}/x");
        // The name with a space must vanish as a whole, and so must the e-mail address.
        World.Log.Error(@"C:\Users\Jane Doe\x belongs to 'jane.doe@example.org'");

        UTILITIES.open_url("hs://contact");
        Desk.message.copy_button_pressed();
        Assert.EndsWith(
            $"""
            Player: {BACKEND_MANAGER.get().get_user_id_string()}
            Computer: {Host.DeviceId}
            Other player: A:42
            Last faults: error 2
            error 3
            error 4
            error 5
            error 6
            error 7
            error 8
            error 9
            ~/save.json is damaged; so is ~/x
            ~\x belongs to '(e-mail)'
            """,
            Host.Clipboard);

        // The other player counts for one message only: opened again, the form no longer knows of
        // A:42.
        UTILITIES.open_url("hs://contact");
        Desk.message.copy_button_pressed();
        Assert.DoesNotContain("A:42", Host.Clipboard);
        Assert.Empty(Host.OpenedAddresses);
    }

    [Fact]
    public void A_message_is_opened_as_a_letter_to_the_set_address_only()
    {
        HELPSHIFT_MANAGER.get().show_contact_form();
        Assert.False(Desk.message.mail_button.Node.IsActive);

        KELVO_HELPSHIFT_MANAGER.support_address.value = "help@example.org";
        HELPSHIFT_MANAGER.get().show_contact_form();
        Desk.message.mail_button_pressed();
        Assert.StartsWith("mailto:help@example.org?subject=Help%20with%20The%20Prowle&body=", Assert.Single(Host.OpenedAddresses));

        // The emoji takes two UTF-16 units, so the text has 1,501. The expected body ends after
        // 1,499, since half an emoji could not be written into an address.
        Host.OpenMail("help@example.org", "&cc=", new string('x', 1499) + "😀");
        Assert.Equal($"mailto:help@example.org?subject=%26cc%3D&body={new string('x', 1499)}", Host.OpenedAddresses[^1]);
        Assert.False(Host.OpenMail("help", "", ""));
        // The question mark is escaped, so what follows it stays part of the receiver and adds no
        // field to the letter.
        Host.OpenMail("help@example.org?bcc=everybody", "", "");
        Assert.Equal("mailto:help@example.org%3Fbcc%3Deverybody?subject=&body=", Host.OpenedAddresses[^1]);
        UTILITIES.open_url("mailto:somebody@example.org");
        // One from the button and two from OpenMail; neither "help", which has no @, nor the
        // mailto address given to open_url has opened anything.
        Assert.Equal(3, Host.OpenedAddresses.Count);
    }

    [Fact]
    public void One_question_at_a_time_shows_its_answer()
    {
        HELPSHIFT_MANAGER.get().show_faq("energy");
        Step(60);
        Assert.Equal(["energy"], Open());

        // Pressing another question closes the one that was open; pressing the open one closes it
        // and leaves none.
        foreach (var (pressed, open) in new[] { ("place", new[] { "place" }), ("delete", ["delete"]), ("delete", []) })
        {
            World.Click(Desk.faq.entries.Single(entry => entry.Node.Name == pressed).button.Node);
            Step(30);
            Assert.Equal(open, Open());
        }

        // Who has looked at the message is back among the questions.
        Desk.faq.write_button_pressed();
        Step(60);
        PressBack();
        Assert.Equal((false, true), (Desk.message.is_popup_active, Desk.faq.is_popup_active));
        PressBack();
        Assert.False(Desk.faq.is_popup_active);

        void PressBack()
        {
            // The key is let go again so that the next call counts as a new press.
            Host.Raise(new KeyPressed(Key.Escape));
            Step();
            Host.Raise(new KeyReleased(Key.Escape));
            Step(60);
        }

        // An answer counts as open only when it has faded in completely, hence the steps before
        // each look.
        string[] Open() => [.. Desk.faq.entries.Where(entry => entry.answer.Alpha == 1).Select(entry => entry.Node.Name)];
    }
}
