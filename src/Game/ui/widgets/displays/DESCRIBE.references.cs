namespace Kelvo.Game;

/// <remarks>What is known only by its id is looked up first. The tile is empty meanwhile.</remarks>
public partial class DESCRIBE
{
    int num_requests;

    public void setup_with_ref(ContentRef<CurrencyContent> currency, Action? on_complete = null, long amount = 0) =>
        World.MainThread.Forget(find_and_setup<DESCRIBABLE_CURRENCY_CONTENT>(currency.Id, on_complete, amount));

    public void setup_with_ref(ContentRef<ItemContent> item, Action? on_complete = null, long amount = 0) =>
        World.MainThread.Forget(find_and_setup<DESCRIBABLE_ITEM_CONTENT>(item.Id, on_complete, amount));

    async Task find_and_setup<T>(string id, Action? on_complete, long amount) where T : ContentObject, IDESCRIBABLE_CONTENT
    {
        setup(null);
        set_loading_visibility(true);
        var request = num_requests;
        ContentObject? content = null;

        try
        {
            content = await BACKEND.api.Content.Get(id);
        }
        catch (BackendException error)
        {
            GLOBAL.DEBUG_ERROR($"{Node.Name}: {error.Message}");
        }

        // Meanwhile the tile may have been given something else to show.
        if (IsAlive && request == num_requests)
            setup(content as T, on_complete, amount);
        else
            on_complete?.Invoke();
    }

    void cancel_requests() => num_requests++;
}
