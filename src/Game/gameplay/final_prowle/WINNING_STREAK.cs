namespace Kelvo.Game;

/// <summary>Right answers in a row. After some the lights of the bar run; a few more, and the beams open.</summary>
public class WINNING_STREAK : Component
{
    const int LONG = 3;
    const int VERY_LONG = 5;

    public FINAL_PROWLE_BAR bar = null!;
    public ANIMATED_BOX beams_box = null!;

    int num_right_in_a_row;

    public void go_on()
    {
        num_right_in_a_row++;

        if (num_right_in_a_row == LONG)
            bar.show_streak(true);
        else if (num_right_in_a_row == VERY_LONG)
            beams_box.appear();
    }

    public void end()
    {
        if (num_right_in_a_row >= LONG)
            bar.show_streak(false);

        if (num_right_in_a_row >= VERY_LONG)
            beams_box.disappear();

        num_right_in_a_row = 0;
    }
}
