namespace Kelvo.Game;

/// <summary>Does what a designer has listed for each state.</summary>
public class SIMPLE_STATE_EVENTS : Component
{
    public STATE_EVENT[] states = [];

    public void set_state(int state_id) => states.ElementAtOrDefault(state_id)?.entered.Raise();

    public class STATE_EVENT
    {
        public CallList entered { get; } = new();
    }
}
