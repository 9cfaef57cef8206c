/*
 * Moves the clock to a chosen weekday, opens the menus with enough experience for the first
 * events, and checks that the energy refill and the price of a head-to-head follow the event of
 * that day.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>On some days of the week the service charges less or gives more, and the game says so beforehand.</summary>
public class EventEffectTests : PlayedMenus
{
    const int XpOfFirstEvents = 800;

    static BUY_ENERGY_POPUP Energy => Menus.buy_energy_popup.obj;

    [Theory]
    [InlineData(DayOfWeek.Thursday, 10)]
    [InlineData(DayOfWeek.Friday, 20)]
    public void A_refill_gives_as_much_energy_as_it_says(DayOfWeek day, int amount)
    {
        OpenMenusOn(day);
        var energy = BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID);
        Click(Menus.top_bar.obj.energy_plus_button.obj.Node);
        WaitUntil(() => Energy.is_popup_active && Energy.buy_button.button!.Interactable);
        Step(60);
        // Single also makes sure that no second amount is shown beside the right one.
        Assert.Equal($"×{amount}", Energy.buy_button.amount_labels.Single(label => label.Node.IsActive).ShownText);

        Click(Energy.buy_button.button!.Node);
        WaitUntil(() => !Energy.is_popup_active);

        Assert.Equal(energy + amount, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID));
    }

    /// <summary>
    /// Wednesday halves the price: 3,000 becomes 1,500.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Tuesday, "3,000")]
    [InlineData(DayOfWeek.Wednesday, "1,500")]
    public void A_head_to_head_costs_what_home_says(DayOfWeek day, string price)
    {
        OpenMenusOn(day);
        Step(60);

        Assert.EndsWith(price, Home.individual_prowle_button.cost_label!.ShownText);
    }

    void OpenMenusOn(DayOfWeek day)
    {
        // Goes forward only: from Friday (5) to Tuesday (2) it is (2 - 5 + 7) % 7 = 4 days, and 0
        // if the day is already right. Without the 7 the remainder could be negative.
        Host.Now += TimeSpan.FromDays((day - Host.Now.DayOfWeek + 7) % 7);
        OpenMenusAsOldHand(() => Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfFirstEvents)));
    }
}
