/*
 * Plays the mailbox against the service: letters are put on the account before the menus open,
 * then read and claimed. OpenMail signs in, prepares the account and goes to the mail tab; Open
 * then picks a row by its subject and waits for its popup. The static properties search the screen
 * or the client's balances again at each use, so a value from before a step must be stored first.
 * Balance, counter in the top bar and badge are checked apart, because they may change at
 * different moments.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;

namespace Kelvo.Tests.Menus;

/// <summary>The mailbox, from the badge on its tab to the reward in the counter.</summary>
public class MailTests : PlayedMenus
{
    const int XpForLevel7 = 2_210;

    static MAIL Mail => Menus.mail.obj;

    static MAIL_ITEM_POPUP Message => Menus.mail_item_popup.obj;

    /// <summary>
    /// Evaluated anew each time it is walked through, so it shows the present order of the rows;
    /// ToArray is needed to keep an earlier one.
    /// </summary>
    static IEnumerable<string> Subjects => Rows.Select(row => row.subject_label.Text);

    static IEnumerable<MAIL_ITEM> Rows => Mail.content.GetAllBelow<MAIL_ITEM>();

    static INDICATOR Badge => Tab.Find("badge")!.Get<INDICATOR>()!;

    static Node Tab => Menus.bottom_bar.obj.Node.Find("mail")!;

    static (long Gold, long Coins) Wallet => (Owned(CURRENCIES.GOLD_ID), Owned(CURRENCIES.CASE_PREFIX + "premium_case"));

    static string GoldCounter => Menus.top_bar.obj.Node.GetBelow<CURRENCY_DISPLAY>()!.gold_label!.Text;

    [Fact]
    public void What_is_in_a_letter_is_the_players_once_and_is_seen_arriving()
    {
        OpenMail(account => account.Mail.Send("welcome", "Welcome", "For you", Gift(CURRENCIES.GOLD_ID, 100, CURRENCIES.CASE_PREFIX + "premium_case", 1_000)));
        var (gold, coins) = Wallet;
        var shown = GoldCounter;
        Assert.Equal(1, Badge.get_count());

        Open("Welcome");
        // Opening alone leaves the badge at 1, because the letter still holds its two rewards.
        Assert.Equal((2, 1), (Message.rewards_content.Node.Children.Count, Badge.get_count()));
        // The failed claim must pay nothing and give the button back, so that the same letter can
        // be claimed once the service answers.
        Backend.IsDown = true;
        Click(Message.claim_button.Node);
        WaitUntil(() => Message.claim_button.Interactable);
        Assert.Equal((gold, "Error updating mail"), (Wallet.Gold, Errors.Single().Split(':')[0]));

        Backend.IsDown = false;
        Click(Message.claim_button.Node);
        // The second click comes before the first claim is through and must not pay again: gold
        // rises by 100, not 200.
        Click(Message.claim_button.Node);
        WaitUntil(() => !Message.claim_button.Node.IsActive);
        Assert.Equal((gold + 100, coins + 1_000), Wallet);
        // Even 120 steps later the counter has the old sum, though the balance is already higher;
        // it rises after the popup has closed.
        Step(120);
        Assert.Equal(shown, GoldCounter);

        Click(Message.close_button.Node);
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        WaitUntil(() => GoldCounter == $"{gold + 100}");
        Assert.Equal((0, false), (Badge.get_count(), Badge.Node.IsActive));

        Open("Welcome");
        Assert.False(Message.claim_button.Node.IsActive);
        Assert.Equal((gold + 100, coins + 1_000), Wallet);
        Assert.Single(Errors);
    }

    [Fact]
    public void The_present_of_a_feast_counts_for_the_season()
    {
        Host.Now = new DateTimeOffset(2026, 12, 1, 12, 0, 0, TimeSpan.Zero);
        OpenMail(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForLevel7));
        // Sorted by text, so the check doesn't depend on the order of the list.
        Assert.Equal(["The studio’s birthday", "A new season begins"], Subjects.Order().Reverse());
        var (gold, tokens) = (Wallet.Gold, BATTLE_PASS_MANAGER.get().get_total_token_count());

        Open("The studio’s birthday");
        Click(Message.claim_button.Node);
        WaitUntil(() => !Message.claim_button.Node.IsActive);

        Assert.Equal((gold + 100, tokens + 40), (Wallet.Gold, BATTLE_PASS_MANAGER.get().get_total_token_count()));
        WaitUntil(() => Badge.get_count() == 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_is_new_comes_first_and_what_has_expired_is_gone_from_list_and_badge()
    {
        OpenMail(account =>
        {
            account.Mail.Send("", "Old", "", MailRewards.None);
            account.Mail.Send("", "Until midnight", "", MailRewards.None, Host.Now.UtcDateTime.Date.AddDays(1));
            account.Mail.Send("", "Read", "", MailRewards.None);
            // Messages[0] is the letter sent last, here the one called Read; it sinks below the
            // two unread ones, and the badge counts 2 of the 3.
            account.Mail.Update(account.Mail.Messages[0], MailState.Read);
        });
        Assert.Equal(("Read", 3, 2), (Subjects.Last(), Rows.Count(), Badge.get_count()));

        Open("Until midnight");
        // Time runs out while the letter is open: its popup must close without a click, and only
        // Old is left to count.
        Host.Now = Host.Now.Date.AddDays(1);
        WaitUntil(() => !F2P_POPUP.any_active_popup && Badge.get_count() == 1);

        Assert.Equal(["Old", "Read"], Subjects);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_reads_letters_finds_the_list_as_it_was_until_the_next_visit()
    {
        OpenMail(account =>
        {
            account.Mail.Send("news", "First", "", new([], []));
            account.Mail.Send("news", "Second", "", new([], []));
        });
        var before = Subjects.ToArray();

        Open(before[0]);
        // A letter without rewards counts as read once opened, so the badge falls from 2 to 1, but
        // the row keeps its place until the tab is left and opened again.
        WaitUntil(() => Badge.get_count() == 1);
        Assert.Equal(before, Subjects);

        Message.close_button_pressed();
        WaitUntil(() => !Message.is_popup_active);
        Step(60);
        Assert.Equal(before, Subjects);

        Click(Menus.bottom_bar.obj.Node.Find("home")!);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Tab);
        WaitUntil(() => Mail.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal(before.Reverse(), Subjects);
    }

    [Fact]
    public void The_way_to_the_presents_of_each_day_is_there_once_there_is_one()
    {
        Backend.FixedReplies["claim_daily_rewards"] = """{"code":1}""";
        OpenMail(_ => { });
        Assert.False(Mail.daily_rewards_banner.IsActive);

        Backend.FixedReplies.Clear();
        Finish(DAILY_REWARDS_POPUP.claim_daily_rewards_async());
        Click(Menus.bottom_bar.obj.Node.Find("home")!);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Tab);
        WaitUntil(() => Mail.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal("Day 1 of 7", Mail.daily_rewards_day_label.Text);

        Click(Mail.daily_rewards_banner.Find("open")!);
        Assert.True(Menus.daily_rewards_popup.obj.is_popup_active);
    }

    static long Owned(string currency) => BACKEND_MANAGER.get().get_currency_amount(currency);

    static MailRewards Gift(string first, long firstAmount, string second, long secondAmount) =>
        new([new MailCurrency(first, firstAmount), new MailCurrency(second, secondAmount)], []);

    /// <summary>
    /// The subject must belong to exactly one row, or Single throws.
    /// </summary>
    void Open(string subject)
    {
        Click(Rows.Single(row => row.subject_label.Text == subject).Node.Find("ground")!);
        WaitUntil(() => Message.is_popup_active);
        Step(40);
    }

    /// <summary>
    /// The account is changed between signing in and loading, so the menus find the letters there
    /// when they open.
    /// </summary>
    void OpenMail(Action<Account> before)
    {
        OpenMenusAsOldHand(() => Give(before));
        Click(Tab);
        WaitUntil(() => Mail.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
