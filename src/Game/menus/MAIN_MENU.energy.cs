using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>As long as there is no energy to buy, the player is told when there will be some again.</remarks>
public partial class MAIN_MENU
{
    public LocalisedText out_of_energy_title = null!;

    /// <summary>{0}: minutes and seconds.</summary>
    public LocalisedText out_of_energy_body = null!;

    void tell_that_energy_is_short()
    {
        play_unaffordable_sfx();
        var time_left = TimeSpan.FromSeconds(BACKEND_MANAGER.get().seconds_to_next_energy_recharge());

        show_or_hide_generic_popup.raise?.Invoke(new()
        {
            title = $"{out_of_energy_title}",
            body = string.Format($"{out_of_energy_body}", $@"{time_left:m\:ss}"),
            ok_text = $"{main_menu_so.ok_button_ls}",
        });
    }
}
