using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Lists all that can be said about how a prowler has played.</summary>
public class PROWLER_FIGURES_GALLERY : Component
{
    public Label titles_label = null!;
    public Label values_label = null!;

    /// <summary>In the order of <see cref="PROWLER_DATA.FIELD"/>.</summary>
    public float[] values = [];

    protected override void OnStarted()
    {
        var prowler = new PROWLER_DATA("items.prowlers.Vorrak") { data = values };
        var listed = Enum.GetValues<PROWLER_DATA.FIELD>().Where(field => PROWLER_DATA.get_data_title(field) != "").ToArray();
        titles_label.Text = string.Join('\n', listed.Select(PROWLER_DATA.get_data_title));
        values_label.Text = string.Join('\n', listed.Select(prowler.get_data_value_string));
    }
}
