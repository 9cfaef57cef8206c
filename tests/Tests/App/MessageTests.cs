using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Tests.Data;
using SkiaSharp;

namespace Kelvo.Tests.App;

/// <summary>What the game asks, says and hands out without ever having a reason of its own.</summary>
public sealed class MessageTests : SessionTest
{
    readonly MESSAGE_GALLERY page;

    public MessageTests() : base(withAssets: true)
    {
        SignIn();
        KELVO_SOUND_MANAGER.get().init();
        World.Screen.Resize(576, 1024);
        World.Scenes.Load("Assets/Templates/Gallery/MessagesPage");
        World.Run(seconds: 1);
        page = World.Scenes.Active.Roots[0].GetBelow<MESSAGE_GALLERY>()!;
    }

    static int Age => F2P_SAVE_MANAGER.get_app_data().player_age;

    /// <summary>
    /// Title and body joined by a space, or empty while the popup is closed, so that text left from
    /// an earlier message cannot satisfy a check.
    /// </summary>
    string Message => page.message_popup.Node.IsActive ? $"{page.message_popup.title_text[0].Text} {page.message_popup.body_text!.Text}" : "";

    [Fact]
    public void An_age_is_kept_once_the_player_has_chosen_one()
    {
        page.age_pressed();
        Run(page.age_popup.under_16_button_pressed);
        // “Under 16” is stored as an exact age, 15, the highest that fits.
        Assert.Equal((15, "Thank you You are 15."), (Age, Message));

        var popup = page.age_selector_popup;
        Run(page.exact_age_pressed);
        // The button stays locked until the slider has been moved, so nobody confirms an age that
        // was not chosen.
        Assert.False(popup.ok_button.Interactable);

        popup.slider_increment(33);
        Assert.Equal((true, "33"), (popup.ok_button.Interactable, popup.age_label.Text));
        // 33 and another 100 would be 133, but the slider stops at 80. The label then reads “80+”,
        // while the plain number 80 is saved.
        popup.slider_increment(100);
        Assert.Equal("80+", popup.age_label.Text);
        Run(popup.ok_button_pressed);
        Assert.Equal((80, false), (Age, popup.Node.IsActive));
    }

    [Theory]
    [InlineData("a@b.c", true, "Sorry Your email address is not valid. Please check and try again.")]
    [InlineData("ada at example.org", true, "Sorry Your email address is not valid. Please check and try again.")]
    [InlineData("a@b.de", false, "Sorry Please tick the Vantrel Games box to subscribe to our newsletter.")]
    [InlineData("a@b.de", true, "Thanks! You have successfully subscribed to our newsletter!")]
    public void Only_who_agrees_gets_the_newsletter(string address, bool agrees, string message)
    {
        var form = page.newsletter_popup;
        // The derived popup is put on the form's own node and shares its field and boxes. It
        // therefore opens and closes with the form, while its override catches the address instead
        // of the normal subscription step.
        var popup = form.Node.Add(new OWN_NEWSLETTER { input_field = form.input_field, vantrel_tick_box = form.vantrel_tick_box, producers_tick_box = form.producers_tick_box });
        Run(page.newsletter_pressed);
        popup.input_field.Text = address;
        popup.vantrel_tick_box.IsOn = agrees;
        Run(popup.signup_button_pressed);

        // Both refusals begin with “Sorry” and the success with “Thanks”, so the first letter
        // tells them apart. A refused form stays open and has passed on no address.
        var isRefused = message[0] == 'S';
        Assert.Equal((message, isRefused, isRefused ? "" : address), (Message, popup.Node.IsActive, popup.Reader));
    }

    [Fact]
    public void Whoever_looks_for_a_lost_account_hears_of_it_once()
    {
        var errors = new List<string>();
        F2P_SIGNIN_MANAGER.error_delegate.add(errors.Add);
        Run(page.account_pressed);
        Assert.StartsWith("Nobody there", Message);
        Run(page.message_popup.back_key_pressed);
        Assert.Equal(["Account not found"], errors);
    }

    [Fact]
    public void An_alert_lies_above_every_popup_and_outlives_the_scene()
    {
        var answers = new List<string>();
        Run(page.account_pressed);
        NATIVE_ANDROID_ALERT.show("First", with_button: true, () => answers.Add("first"));
        // The second alert takes the place of the first while that is still open. The answers at
        // the end hold only “ok”, so the callback of the replaced alert must not run.
        Run(() => NATIVE_ANDROID_ALERT.show("Second", with_button: true, () => answers.Add("ok"), () => answers.Add("cancel")));
        World.Scenes.Load("Assets/Templates/Gallery/ButtonsPage");
        World.Run(seconds: 1);

        // The alert is found among the kept roots, which is why loading another scene leaves it
        // alone. Inactive nodes are searched as well, and Single demands that there is just one
        // such popup.
        var alert = World.Scenes.Kept.Roots.Select(root => root.GetBelow<ALERT_POPUP>(alsoInactive: true)).Single(popup => popup != null)!;
        var button = alert.buttons.Find("ok")!;
        // Asks what lies topmost at the centre of the button. Anything covering it, such as a
        // popup of the scene, would be found instead.
        Assert.True(World.NodeAt(button.Placement.SceneCentre)!.IsAtOrBelow(button));
        World.Click(button);
        World.Run(seconds: 1);
        Assert.Equal((false, "ok"), (alert.Node.IsActive, string.Join(' ', answers)));

        Run(() => NATIVE_ANDROID_ALERT.show("Wait", with_button: false));
        // An alert without a button ignores the back key, so the code that showed it has to call
        // hide.
        alert.back_key_pressed();
        World.Run(seconds: 1);
        Assert.True(alert.Node.IsActive);
        Run(NATIVE_ANDROID_ALERT.hide);
        Assert.False(alert.Node.IsActive);
    }

    [Fact]
    public void A_shared_picture_lies_in_its_folder_also_when_the_service_that_counts_it_fails()
    {
        var counter = new Counter();
        APPSFLYER_MANAGER.platform.value = counter;
        APPSFLYER_MANAGER.settings.value = new() { developer_key = "secret", store_id = "7" };
        Run(APPSFLYER_MANAGER.init);
        using var painter = new FramePainter(World);
        painter.TakePicture().Dispose();

        page.sharing_manager.show_sharing_dialog_for_screen_capture("Look!");
        page.sharing_manager.show_sharing_dialog_for_screen_capture("", page.age_popup.Node.Parent!.GetBelow<BASE_BUTTON>()!.Placement);
        // The pictures are finished some time after the calls return, and the world has to be
        // stepped meanwhile. Two opened addresses mean that both are done; after 20 seconds the
        // test gives up.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Step();
                return Host.OpenedAddresses.Count == 2;
            },
            TimeSpan.FromSeconds(20)));

        var sizes = Directory.GetFiles(Host.PictureFolder, "*.jpg").Order().Select(file => SKBitmap.DecodeBounds(file).Size);
        // The call with a placement saves only that part of the screen, 320 by 75. The other saves
        // all of it, 576 by 1024.
        Assert.Equal([new SKSizeI(320, 75), new SKSizeI(576, 1024)], sizes.OrderBy(size => size.Width));
        Assert.All(Host.OpenedAddresses, address => Assert.Equal(new Uri(Host.PictureFolder).AbsoluteUri, address));
        Assert.Equal("Look!", Host.Clipboard);
        // “debug True” is left out, so the list holds whether or not that call was made. Both
        // shares are counted although the first already threw.
        Assert.Equal(["debug False", "init secret 7", "adverts", "start", "af_share", "af_share"], counter.Calls.Where(call => call != "debug True"));
        Assert.DoesNotContain(Host.Lines, line => line.Message.Contains("secret"));
    }

    void Run(Action action)
    {
        action();
        World.Run(seconds: 1);
    }

    sealed class OWN_NEWSLETTER : NEWSLETTER_POPUP
    {
        public string Reader { get; private set; } = "";

        protected override void set_newsletter_subscribed() => Reader = input_field.Text;
    }

    sealed class Counter : I_ATTRIBUTION_SERVICE
    {
        public List<string> Calls { get; } = [];

        public void set_is_debug(bool is_debug) => Calls.Add($"debug {is_debug}");

        public void init_sdk(string developer_key, string store_id, APPSFLYER_MANAGER listener) => Calls.Add($"init {developer_key} {store_id}");

        public void start_ad_revenue() => Calls.Add("adverts");

        public void start_sdk() => Calls.Add("start");

        public void send_event(string name, IReadOnlyDictionary<string, string> values)
        {
            // The name is recorded before the throw, so the test can see the attempt. The message
            // contains the key on purpose: the caller may survive the error but must not write
            // that text to the host's log.
            Calls.Add(name);
            throw new InvalidOperationException("The key \"secret\" is wrong");
        }

        public void log(string line) => Calls.Add(line);
    }
}
