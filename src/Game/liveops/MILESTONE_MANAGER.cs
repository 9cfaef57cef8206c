namespace Kelvo.Game;

/// <summary>The live events, and what they change for the rest of the game as long as they run.</summary>
public partial class MILESTONE_MANAGER
{
    static readonly SHARED<MILESTONE_MANAGER> instance = new(() => new());

    readonly List<string> active_event_names = [];

    /// <summary>How many times cheaper head-to-heads are.</summary>
    public static int prowle_cost_divider => prowle_cost_divider_now.value;
    static readonly SHARED<int> prowle_cost_divider_now = new(() => 1);

    public static MILESTONE_MANAGER get() => instance.value;

    public List<string> get_active_event_names_list() => active_event_names;
}
