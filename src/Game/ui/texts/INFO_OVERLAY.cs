using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A text that explains something, perhaps below a header, by the keys of their localised texts.</summary>
public abstract class INFO_OVERLAY : Component
{
    public Label? header_label;
    public Label body_label = null!;

    /// <summary>Makes room for as many lines as the text takes, where they don't have a place of one size.</summary>
    public RICH_TEXT_SIZE_FITTER_WITH_WRAP? size_fitter;

    /// <summary>Lets the text roll in as somebody would say it. Until then it is hidden.</summary>
    public ROLLING_RICH_TEXT_APPEAR? text_appear;

    public void set_label(string header_key, string body_key, bool with_size_fitter)
    {
        GLOBAL.ASSERT_MESSAGE(body_key != "", "An overlay needs a text");
        set_key(body_label, body_key);

        if (header_label != null)
            set_key(header_label, header_key);

        if (text_appear != null)
            body_label.Tint = body_label.Tint.WithAlpha(byte.MinValue);

        size_fitter?.Enabled = with_size_fitter;
    }

    public string get_header_text() => header_label?.Text ?? "";

    static void set_key(Label label, string key) =>
        (label.Node.Get<LocalisedLabel>() ?? label.Node.Add<LocalisedLabel>()).Key = key;
}
