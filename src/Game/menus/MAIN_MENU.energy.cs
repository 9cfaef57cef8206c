using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>As long as there is no energy to buy, the player sees when there will be enough again.</remarks>
public partial class MAIN_MENU
{
    public LocalisedText out_of_energy_title = null!;

    /// <summary>{0}: minutes and seconds.</summary>
    public LocalisedText out_of_energy_body = null!;

    /// <summary>Stands on the button of the cash builder for as long as there is too little energy for it.</summary>
    public Label energy_countdown = null!;

    static string get_time_left(int seconds) => $@"{TimeSpan.FromSeconds(seconds):m\:ss}";

    void update_energy_countdown()
    {
        energy_countdown.Text = get_time_left(cash_builder_button.seconds_to_energy);
        highlight_primary_game_mode();
    }

    void tell_that_energy_is_short()
    {
        play_unaffordable_sfx();

        show_or_hide_generic_popup.raise?.Invoke(
            new()
            {
                title = $"{out_of_energy_title}",
                body = get_body(),
                get_running_body = get_body,
                ok_text = $"{main_menu_so.ok_button_ls}",
                poll_seconds = 1,
            },
            check: ask_again_after => ask_again_after(cash_builder_button.seconds_to_energy > 0 ? 1 : 0));

        string get_body() => string.Format($"{out_of_energy_body}", get_time_left(cash_builder_button.seconds_to_energy));
    }
}
