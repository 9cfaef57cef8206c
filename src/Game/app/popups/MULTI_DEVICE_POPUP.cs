namespace Kelvo.Game;

/// <summary>Tells that the account is played on another device. The only way on is to play here instead.</summary>
public class MULTI_DEVICE_POPUP : Component
{
    public void reset_button_pressed()
    {
        BACKEND_MANAGER.playing_on_another_device.value = false;

        // What the other device has saved since is newer.
        F2P_SAVE_MANAGER.get().clear_user_data();
        World.MainThread.Forget(FIRST_START.restart_from_menus());
    }
}
