namespace Kelvo.Game;

/// <summary>
/// A template that several features use. It is kept as long as one of them claims it or an object made of it is there.
/// </summary>
public sealed class ADDRESSABLE_CACHE
{
    static readonly SHARED<Dictionary<string, ADDRESSABLE_CACHE>> asset_handles = new(() => []);

    readonly string guid;
    readonly string debug_name;
    readonly Node? template;
    int cache_count = 1;
    int instance_count;

    ADDRESSABLE_CACHE(string guid, string debug_name)
    {
        this.guid = guid;
        this.debug_name = debug_name;
        template = load(guid, debug_name);
    }

    /// <summary>Claims a template. Each claim ends with an <see cref="un_cache(string?)"/>.</summary>
    /// <param name="debug_name">Who claims it, for messages.</param>
    /// <returns>Nothing where no template is named.</returns>
    public static ADDRESSABLE_CACHE? cache(string? asset, string debug_name)
    {
        if (string.IsNullOrEmpty(asset))
            return null;

        if (asset_handles.value.TryGetValue(asset, out var cached))
            cached.cache_count++;
        else
            asset_handles.value[asset] = cached = new ADDRESSABLE_CACHE(asset, debug_name);

        return cached;
    }

    public static void un_cache(string? asset) => find(asset)?.un_cache();

    /// <summary>Makes an object of a claimed template; none where that can't be read.</summary>
    /// <param name="keep_position">Stay where the template lies on the screen; otherwise lie in the parent as the template does.</param>
    public static Node? instantiate(string? asset, Node parent, bool keep_position = false)
    {
        if (string.IsNullOrEmpty(asset))
            return null;

        if (find(asset) is { } cached)
            return cached.instantiate(parent, keep_position);

        GLOBAL.DEBUG_ERROR("Instantiate called on an asset that has not been cached.");
        return null;
    }

    public static Task<Node?> instantiate_async(string? asset, Node parent, bool keep_position = false) =>
        Task.FromResult(instantiate(asset, parent, keep_position));

    /// <summary>The claim stays with the caller.</summary>
    public static Task<Node?> cache_and_instantiate_async(string? asset, Node parent, bool keep_position, string debug_name) =>
        Task.FromResult(cache(asset, debug_name)?.instantiate(parent, keep_position));

    public static Task<Node?> wait_for_load(string? asset) => Task.FromResult(find(asset)?.template);

    public void un_cache()
    {
        if (cache_count > 0)
            cache_count--;
        else
            GLOBAL.DEBUG_ERROR($"Cache count is less than zero for addressable {guid} / {debug_name}.");

        check_for_release();
    }

    public Node? instantiate(Node parent, bool keep_position = false)
    {
        if (template == null)
            return null;

        var instance = UTILITIES.create_instance(template, parent);

        if (keep_position)
            instance.Placement.ScenePosition = template.Placement.ScenePosition;

        instance_count++;
        instance.Add<ADDRESSABLE_AUTO_RELEASE>().set(this);
        return instance;
    }

    public void on_game_object_destroyed()
    {
        instance_count--;
        check_for_release();
    }

    static ADDRESSABLE_CACHE? find(string? asset) => asset_handles.value.GetValueOrDefault(asset ?? "");

    static Node? load(string guid, string debug_name)
    {
        try
        {
            return ENGINE.world.Files.Prototype(guid);
        }
        catch (FileNotFoundException error)
        {
            GLOBAL.DEBUG_ERROR($"{debug_name}: {error.Message}");
            return null;
        }
    }

    void check_for_release()
    {
        if (cache_count > 0 || instance_count > 0 || find(guid) != this)
            return;

        asset_handles.value.Remove(guid);
        ENGINE.world.Files.Forget(guid);
    }
}
