using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>Popups for which one would have to play for long.</remarks>
public partial class F2P_CHEAT_MANAGER
{
    [Cheat("MilestoneProgress", cheat_key: Key.E)]
    public void cheat_show_milestone_progress_popup()
    {
        var is_completed = UTILITIES.get_random_bool(0.5f);
        var body = is_completed ? "MILESTONE 1 COMPLETED" : "100/2,000";
        MILESTONE_MANAGER.show_milestone_progress_popup_delegate.raise?.Invoke(new("TEST MILESTONE", body, is_completed, icon: null));
    }
}
