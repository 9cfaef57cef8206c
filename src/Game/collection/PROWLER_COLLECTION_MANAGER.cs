namespace Kelvo.Game;

/// <summary>
/// The player's prowlers and every rule of their progress. It changes nothing itself: the cloud service does, and the new
/// inventory tells.
/// </summary>
public partial class PROWLER_COLLECTION_MANAGER
{
    public const string PROWLER_CONTENT_KEY_PREFIX = "items.prowlers";

    static readonly SHARED<PROWLER_COLLECTION_MANAGER?> instance = new();

    readonly List<COLLECTED_PROWLER> collected_prowlers = [];
    readonly List<PROWLER_CONTENT> all_prowler_content = [];

    PROWLER_COLLECTION_MANAGER()
    {
    }

    public delegate void COLLECTION_UPDATED();

    /// <summary>Raised after each change of the inventory, once the collection is up to date.</summary>
    public static readonly SIGNAL<COLLECTION_UPDATED> collection_updated = new() { may_go_unheard = true };

    public static PROWLER_COLLECTION_MANAGER get()
    {
        if (instance.value != null)
            return instance.value;

        // It hears of the inventory at once, and whoever it tells then comes back here.
        instance.value = new PROWLER_COLLECTION_MANAGER();
        BACKEND_MANAGER.subscribe_to_inventory_change(instance.value.on_inventory_updated);
        return instance.value;
    }

    public static void send_collection_updated_event() => collection_updated.raise?.Invoke();

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<COLLECTED_PROWLER> get_collected_prowlers() => collected_prowlers;

    /// <summary>The player knows whom they will meet.</summary>
    public bool has_only_one => collected_prowlers.Count == 1;

    public COLLECTED_PROWLER? get_prowler(string id) => collected_prowlers.Find(prowler => prowler.id == id);

    public bool prowler_is_in_collection(string id) => get_prowler(id) != null;

    public IReadOnlyList<PROWLER_CONTENT> get_all_prowler_content()
    {
        GLOBAL.ASSERT_MESSAGE(all_prowler_content.Count > 0, "ERROR: get_all_prowler_content list is null or has no items");
        return all_prowler_content;
    }

    /// <summary>Two are always offered, so there must be a third to change to.</summary>
    public bool can_change_prowlers() =>
        collected_prowlers.Count > 2 && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT22_PROWLER_POWER);

    public async Task get_all_prowlers_async()
    {
        var api = await BACKEND_MANAGER.get().get_api_async();
        var manifest = await api.Content.GetManifest();
        var contents = await api.Content.Get(manifest.Select(entry => entry.Id).Where(PROWLER_CONTENT.is_prowler_content));
        GLOBAL.ASSERT_MESSAGE(contents.Count > 0, "There is no content of prowlers");

        all_prowler_content.Clear();
        all_prowler_content.AddRange(contents.Cast<PROWLER_CONTENT>());
    }

    /// <summary>Reads from which level on the player has red stars, and levels prowlers during a round.</summary>
    public async Task check_config()
    {
        var config = await CONFIG_MANAGER.get_client();
        unlock_red_star_level = config.red_star_unlock_level;
        insitu_levelling_unlock_level = config.insitu_prowler_levelling_unlock_level;
    }

    public void on_inventory_updated(InventoryView view) => ENGINE.world.MainThread.Forget(sync_with_inventory());

    public async Task sync_with_inventory()
    {
        if (BACKEND_MANAGER.get().inventory_view?.Items is not { } items)
            return;

        collected_prowlers.RemoveAll(prowler => !items.ContainsKey(prowler.id));
        collected_prowlers.AddRange(items.Keys
            .Where(id => PROWLER_CONTENT.is_prowler_content(id) && !prowler_is_in_collection(id))
            .Select(id => new COLLECTED_PROWLER(id)));
        find_uncollected_red_stars(items);

        send_collection_updated_event();

        if (collected_prowlers.Count > 0)
            await check_config();
    }
}
