using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void MORE_GAMES_ENTRY_BUTTON_PRESSED(MORE_GAMES_INFO info);

/// <summary>Shows another game of the publisher.</summary>
public class MORE_GAMES_ENTRY : Component
{
    public Node? loading_icon;
    public IMAGE_FROM_URL image_from_url = null!;
    public Label name_label = null!;

    public static readonly SIGNAL<MORE_GAMES_ENTRY_BUTTON_PRESSED> more_games_entry_button_pressed = new();

    MORE_GAMES_INFO? info;

    /// <summary>To be called before it is shown: then its picture is fetched.</summary>
    public void init(MORE_GAMES_INFO new_info)
    {
        info = new_info;
        name_label.Text = info.name;
    }

    public void button_pressed()
    {
        if (info != null)
            more_games_entry_button_pressed.raise?.Invoke(info);
    }

    protected override void OnEnabled()
    {
        if (info != null)
            image_from_url.init(info.image, loading_icon);
    }
}
