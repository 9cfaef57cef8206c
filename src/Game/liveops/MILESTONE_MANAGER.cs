namespace Kelvo.Game;

/// <summary>The live events, and what they change for the rest of the game as long as they run.</summary>
public partial class MILESTONE_MANAGER
{
    static MILESTONE_MANAGER? instance;

    readonly List<string> active_event_names = [];

    /// <summary>How many times cheaper head-to-heads are.</summary>
    public static int prowle_cost_divider { get; private set; } = 1;

    public static MILESTONE_MANAGER get() => instance ??= new MILESTONE_MANAGER();

    public List<string> get_active_event_names_list() => active_event_names;
}
