using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A screen that counts how often it was pressed, until it is reset.</summary>
public class ROOM_SCREEN : MENU_SCREEN_WITH_OUR_BUTTONS
{
    public Label count_label = null!;

    int count;

    public void count_pressed() => show_count(count + 1);

    public override void reset()
    {
        base.reset();
        show_count(0);
    }

    void show_count(int new_count)
    {
        count = new_count;
        count_label.Text = UTILITIES.to_string(count);
    }
}
