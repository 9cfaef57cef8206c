/*
 * Takes events from static calls and passes them to F2P_ENGINE_ANALYTICS_MANAGER, which filters
 * them. Until the component has started, log_event keeps them in a shared queue; OnStarted then
 * sends these in order and empties it. The other log methods only build parameters and end in
 * log_event.
 */
namespace Kelvo.Game;

/// <summary>The one road of everything that features report about what the player does.</summary>
public class F2P_ANALYTICS_MANAGER : Component
{
    public const string INITIAL_SCREEN_NAME = "SPLASH";

    static readonly SHARED<List<QUEUED_EVENT>> queue = new(() => []);
    static readonly SHARED<bool> inited = new();

    /// <summary>What was reported before there was anybody to record it, in order.</summary>
    public static IReadOnlyList<QUEUED_EVENT> queued_events => queue.value;

    /// <summary>The screen that the player is on, for events that say where something happened.</summary>
    public static readonly SHARED<string> current_screen = new(() => INITIAL_SCREEN_NAME);

    public static void log_event(string event_name, Dictionary<string, object> parameters)
    {
        // The queue gets its own copy of the dictionary, so a caller that changes or reuses its
        // own afterwards doesn't alter the waiting event.
        if (inited.value)
            F2P_ENGINE_ANALYTICS_MANAGER.log_event(event_name, parameters);
        else
            queue.value.Add(new QUEUED_EVENT(event_name, new(parameters)));
    }

    public static void log_button_event(string button_name) => log_event("buttonPressed", new() { ["buttonName"] = button_name });

    public static void log_transaction_start_event(string cost, string purchase) => log_transaction_event("Transaction_Start", cost, purchase);

    public static void log_transaction_end_event(string cost, string purchase) => log_transaction_event("Transaction_End", cost, purchase);

    public static void log_transaction_event(string event_name, string cost, string purchase) =>
        log_event(event_name, new() { ["Cost"] = cost, ["Purchase"] = purchase });

    public static void log_first_time_out_of_cash_event(string purchase) => log_event("First_Time_Out_Of_Cash", new() { ["Purchase"] = purchase });

    public static void log_first_time_out_of_gold_event(string purchase) => log_event("First_Time_Out_Of_Gold", new() { ["Purchase"] = purchase });

    protected override void OnStarted()
    {
        // Has to be set before the loop. Otherwise log_event would add to the queue while it is
        // being enumerated, which throws.
        inited.value = true;

        foreach (var queued in queue.value)
            log_event(queued.event_name, queued.parameters);

        // Emptied so that a later start doesn't send the same events twice.
        queue.value.Clear();
    }

    public record QUEUED_EVENT(string event_name, Dictionary<string, object> parameters);
}
