using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>As long as there is too little energy for a cash builder, its button tells when there will be enough.</remarks>
public partial class MAIN_MENU
{
    public Label energy_countdown = null!;

    void update_energy_countdown()
    {
        energy_countdown.Text = $@"{TimeSpan.FromSeconds(cash_builder_button.seconds_to_energy):m\:ss}";
        highlight_primary_game_mode();
    }
}
