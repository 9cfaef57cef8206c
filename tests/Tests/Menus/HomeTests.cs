using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class HomeTests : PlayedMenus
{
    [Fact]
    public void A_new_player_is_led_to_a_first_cash_builder_and_pays_for_it_with_energy()
    {
        OpenMenus();
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT1_PLAY_CASHBUILDER));
        var energy = BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID);

        Click(Home.cash_builder_button.Node);
        WaitUntil(() => Round != "");

        Assert.Equal("CashBuilderParent", Round);
        Assert.Equal(GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER, GAMEPLAY_DATA.get().current_game_type);
        Assert.Equal(energy - 1, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID));
        Assert.Empty(Errors);
    }
}
