using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A header and a text that explain something, by the keys of their localised texts.</summary>
public abstract class INFO_OVERLAY : Component
{
    public Label header_label = null!;
    public Label body_label = null!;

    /// <summary>Lets the text roll in as somebody would say it. Until then it is hidden.</summary>
    public ROLLING_RICH_TEXT_APPEAR? text_appear;

    public void set_label(string header_key, string body_key)
    {
        GLOBAL.ASSERT_MESSAGE(header_key != "" && body_key != "", "An overlay needs a header and a text");
        set_key(body_label, body_key);
        set_key(header_label, header_key);

        if (text_appear != null)
            body_label.Tint = body_label.Tint.WithAlpha(byte.MinValue);
    }

    public string get_header_text() => header_label.Text;

    static void set_key(Label label, string key) =>
        (label.Node.Get<LocalisedLabel>() ?? label.Node.Add<LocalisedLabel>()).Key = key;
}
