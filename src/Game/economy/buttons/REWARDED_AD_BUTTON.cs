namespace Kelvo.Game;

/// <summary>Gives for an advert what costs gold elsewhere. Whoever doesn't watch it to the end gets nothing and may press again.</summary>
public class REWARDED_AD_BUTTON : PURCHASE_LISTING_MICROSERVICE_BUTTON
{
    protected override bool is_paid_by_advert => true;

    protected override long get_full_price() => 0;

    protected override async Task handle_purchase_button_pressed()
    {
        allow_press(false);

        if (await is_advert_watched())
            await start_or_buy();
        else
            end_press(failed_callback);
    }

    Task<bool> is_advert_watched()
    {
        var answer = new TaskCompletionSource<bool>();
        AD_MANAGER.get().rewarded_ad_handler.show_ad(watched, () => answer.TrySetResult(false));
        return answer.Task;

        // Some providers tell it only after the advert has closed, when the press has ended already.
        void watched()
        {
            if (!answer.TrySetResult(true))
                World.MainThread.Forget(start_or_buy());
        }
    }
}
