using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A heading and a text that explain something. The text rolls in as if somebody said it.</summary>
public class INFO_OVERLAY : Component
{
    public SAFE_REFERENCE<Label> header_label;
    public SAFE_REFERENCE<Label> body_label;
    public SAFE_REFERENCE<LocalisedLabel> header_lse;
    public SAFE_REFERENCE<LocalisedLabel> body_lse;

    /// <summary>Fits the box to its texts.</summary>
    public SAFE_NULLABLE_REFERENCE<BASE_EDITOR_SCRIPT> size_fitter;
    public SAFE_NULLABLE_REFERENCE<ROLLING_RICH_TEXT_APPEAR> text_appear;

    public void set_label(string header_key, string body_key, bool with_size_fitter)
    {
        GLOBAL.ASSERT_MESSAGE(header_key != "" && body_key != "", "An explanation has no text");
        body_lse.obj.Key = body_key;
        header_lse.obj.Key = header_key;

        if (text_appear.is_valid)
            body_label.obj.Alpha = 0;

        if (size_fitter.is_valid)
            size_fitter.obj.Enabled = with_size_fitter;
    }

    public string get_header_text() => header_label.obj.Text;
}
