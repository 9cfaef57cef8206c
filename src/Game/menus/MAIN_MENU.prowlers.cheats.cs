/*
 * Lets developers step through all prowler content and change the selected prowler through calls
 * to the microservice. The selection is only an index held by this screen, and the labels are
 * worked out from it and from the collection, so they follow both.
 */
namespace Kelvo.Game;

/// <remarks>Developers choose one prowler after the other, and have or lose it.</remarks>
public partial class MAIN_MENU
{
    /// <summary>
    /// Counts through all content, owned or not, and starts at the first entry.
    /// </summary>
    int selected_prowler_index;

    static PROWLER_COLLECTION_MANAGER collection => PROWLER_COLLECTION_MANAGER.get();

    PROWLER_CONTENT selected_prowler => collection.get_all_prowler_content()[selected_prowler_index];

    bool is_selected_prowler_owned => collection.get_prowler(selected_prowler.Id) != null;

    /// <summary>
    /// Wraps around at the end: with 10 prowlers, index 9 is followed by 0.
    /// </summary>
    [Cheat(label_method_name: nameof(selected_prowler_label))]
    public void select_next_prowler() =>
        selected_prowler_index = (selected_prowler_index + 1) % collection.get_all_prowler_content().Count;

    public string selected_prowler_label() => $"Prowler:{selected_prowler.nickname}";

    [Cheat(label_method_name: nameof(lock_unlock_prowler_label))]
    public void lock_unlock_prowler()
    {
        var client = new KelvoMicroserviceClient();
        // Ownership is read at the moment of the press, so the same button undoes its own work
        // once the collection has changed.
        World.MainThread.Forget(is_selected_prowler_owned ? client.cheat_lock_prowler(selected_prowler.Id) : client.cheat_unlock_prowler(selected_prowler.Id));
    }

    public string lock_unlock_prowler_label() => is_selected_prowler_owned ? "Lock Prowler" : "Unlock Prowler";

    [Cheat("Set Prowler Max Rank")]
    public void cheat_set_prowler_max_rank() =>
        World.MainThread.Forget(new KelvoMicroserviceClient().cheat_set_prowler_rank(selected_prowler.Id, collection.get_max_star_rank()));

    /// <summary>
    /// Takes no prowler id, so the selection plays no part here.
    /// </summary>
    [Cheat("Add Excess Pieces")]
    public void cheat_add_excess_pieces() => World.MainThread.Forget(new KelvoMicroserviceClient().cheat_add_excess_pieces());
}
