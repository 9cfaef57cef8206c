/*
 * Sets the goal's progress to the size of the collection, once at the start and again after each
 * update.
 */
namespace Kelvo.Game;

/// <summary>Keeps the goal of collecting prowlers in step with the collection.</summary>
public static class PROWLER_COLLECTION_ACHIEVEMENT_UPDATER
{
    public static void init()
    {
        // Removing first keeps a repeated init from listening twice.
        PROWLER_COLLECTION_MANAGER.collection_updated.remove(on_collection_updated);
        PROWLER_COLLECTION_MANAGER.collection_updated.add(on_collection_updated);
        // Takes in what was collected before.
        on_collection_updated();
    }

    static void on_collection_updated() => ACHIEVEMENT_MANAGER.get()
        .get_achievement(ACHIEVEMENT_ID.ACH12_COLLECT_PROWLERS)
        .set_progress(PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count);
}
