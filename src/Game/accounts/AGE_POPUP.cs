namespace Kelvo.Game;

/// <summary>Asks whether the player is grown up enough for what needs a consent.</summary>
public class AGE_POPUP : F2P_POPUP
{
    const int AGE_UNDER_16 = 15;
    const int AGE_16_OR_OVER = 16;

    /// <param name="done_callback">Called when the player has told and the popup has gone.</param>
    public void show(Action? done_callback)
    {
        finished_callback = done_callback;
        show();
    }

    public void under_16_button_pressed() => take(AGE_UNDER_16);

    public void over_16_button_pressed() => take(AGE_16_OR_OVER);

    void take(int age)
    {
        F2P_SAVE_MANAGER.get().set_player_age(age);
        ok_button_pressed();
    }
}
