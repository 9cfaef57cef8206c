namespace Kelvo.Game;

/// <summary>Asks once before a listing is paid for, and names all that comes for it.</summary>
public class PURCHASE_QUESTION : Component
{
    public PURCHASE_LISTING_BUTTON button = null!;

    /// <summary>{0}: the price, {1}: what it buys.</summary>
    public LOCALIZED_POPUP_SO texts = null!;

    // Whoever shows the button may have a question of its own.
    protected override void OnCreated() =>
        button.confirm_purchase ??= (_, currency, cost, buy, refuse) => World.MainThread.Forget(ask(currency.Id, cost, buy, refuse));

    async Task ask(string currency_id, long cost, Action buy, Action refuse)
    {
        // Who has too little is helped, not asked.
        if (!button.is_affordable)
        {
            buy();
            return;
        }

        try
        {
            var offer = button.get_listing_content()!.offer;
            var things = await Task.WhenAll([
                .. offer.obtainItems.Select(item => get_text(item.contentId.Id, amount: 1)),
                .. offer.obtainCurrency.Select(currency => get_text(currency.symbol.Id, currency.amount)),
            ]);
            PURCHASE_LISTING_BUTTON.show_or_hide_popup.raise?.Invoke(
                new()
                {
                    title = $"{texts.title_ls}",
                    body = string.Format(
                        $"{texts.body_ls}",
                        $"{CURRENCIES.get_currency_picture(currency_id)} {BASE_UTILITIES.get_string_with_thousand_separators(cost)}",
                        string.Join('\n', things)),
                    ok_text = $"{texts.ok_text_ls}",
                    cancel_text = $"{texts.cancel_text_ls}",
                },
                buy,
                refuse);
        }
        catch (BackendException)
        {
            refuse();
            throw;
        }
    }

    static async Task<string> get_text(string id, long amount)
    {
        var name = DESCRIBE.get_name(await BACKEND.api.Content.Get(id) as IDESCRIBABLE_CONTENT, amount);
        return amount == 1 ? name : $"{BASE_UTILITIES.get_string_with_thousand_separators(amount)} {name}";
    }
}
