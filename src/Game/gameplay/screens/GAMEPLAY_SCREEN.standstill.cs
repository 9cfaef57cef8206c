namespace Kelvo.Game;

/// <remarks>Something else can take the screen's place for a while, such as a case. Then it goes on exactly where it was.</remarks>
public abstract partial class GAMEPLAY_SCREEN
{
    bool is_standing_still;

    public void stand_still()
    {
        is_standing_still = true;
        disable_all_interaction();
    }

    // With what the screens do when they take input, they would begin anew.
    public void go_on()
    {
        is_standing_still = false;
        base.enable_all_interaction();
    }
}
