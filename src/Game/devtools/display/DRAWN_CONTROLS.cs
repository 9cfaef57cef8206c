using SkiaSharp;

namespace Kelvo.Game;

/// <summary>
/// Texts, buttons and fields that are there only as long as somebody asks for them anew in each frame. Places are canvas
/// units from the upper left corner, y downwards.
/// </summary>
public class DRAWN_CONTROLS : Component
{
    public DRAWN_TEXT text_prefab = null!;
    public DRAWN_BUTTON button_prefab = null!;
    public DRAWN_FIELD field_prefab = null!;

    POOL<DRAWN_TEXT>? texts;
    POOL<DRAWN_BUTTON>? buttons;
    POOL<DRAWN_FIELD>? fields;

    /// <param name="place">As high as the text makes it.</param>
    /// <returns>How high that is.</returns>
    public float draw_text(SKRect place, string text, float size, SKColor colour, SKColor ground_colour) =>
        (texts ??= new(text_prefab, Node)).take(place).show(text, size, colour, ground_colour);

    /// <param name="what">What a press is meant for, where the text alone doesn't say it.</param>
    /// <returns>Whether it has been pressed since the last frame.</returns>
    public bool draw_button(SKRect place, string text, SKColor colour, object? what = null) =>
        (buttons ??= new(button_prefab, Node)).take(place).show(text, colour, what ?? text);

    /// <returns>What stands in the field: the text, or what the developer makes of it.</returns>
    public string draw_field(SKRect place, string text) => (fields ??= new(field_prefab, Node)).take(place).show(text);

    /// <summary>Ends a frame: what was not asked for in it is gone.</summary>
    /// <returns>Whether anything is left.</returns>
    public bool finish() => (texts?.finish() ?? 0) + (buttons?.finish() ?? 0) + (fields?.finish() ?? 0) > 0;

    /// <summary>Controls of one kind, taken in the order in which they are asked for.</summary>
    sealed class POOL<T>(T prefab, Node parent) where T : DRAWN_CONTROL
    {
        readonly List<T> controls = [];
        int num_taken;

        public T take(SKRect place)
        {
            if (num_taken == controls.Count)
                controls.Add(UTILITIES.create_instance(prefab, parent));

            var control = controls[num_taken++];
            control.Node.SetActive(true);
            control.put(place);
            return control;
        }

        public int finish()
        {
            foreach (var control in controls.Skip(num_taken))
                control.Node.SetActive(false);

            var num_left = num_taken;
            num_taken = 0;
            return num_left;
        }
    }
}
