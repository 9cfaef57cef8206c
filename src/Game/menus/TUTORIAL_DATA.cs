/*
 * Reads and writes the seen steps in the user data of the save, keyed by the enum's number, so
 * renumbering TUTORIAL_ID would mix up existing saves.
 */
namespace Kelvo.Game;

/// <summary>Which steps the player has been shown.</summary>
public static partial class TUTORIAL_DATA
{
    public static bool can_check_status => SAVE_MANAGER.is_valid;

    public static bool can_show_tutorial(TUTORIAL_ID id) => !have_seen_tutorial(id);

    public static bool have_seen_tutorial(TUTORIAL_ID id)
    {
        if (can_check_status)
            return F2P_SAVE_MANAGER.get().user_data.get_tutorial_shown((int)id);

        GLOBAL.DEBUG_ERROR("Trying to check tutorials before SAVE_MANAGER initialised");
        // Unknown counts as unseen, so can_show_tutorial gives true here; callers check
        // can_check_status first where that matters.
        return false;
    }

    public static void set_tutorial_been_shown(TUTORIAL_ID id)
    {
        F2P_SAVE_MANAGER.get().user_data.set_tutorial_shown((int)id);
        F2P_SAVE_MANAGER.get().save();
    }
}
