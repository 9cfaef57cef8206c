/*
 * Creates one kept component on first use, hands the stored consent answers to the shared advert
 * provider and then starts that provider in the background. Once it has started, both handlers
 * fetch their first advert. OnStep updates the handlers from the first step on, started or not,
 * while pauses reach the provider only after the start.
 */
namespace Kelvo.Game;

/// <summary>The adverts of the whole game. Their provider knows what the player has agreed to before it starts.</summary>
public class AD_MANAGER : Component
{
    const string MAX_AD_CONTENT_RATING = "MAX_AD_CONTENT_RATING_PG";

    public static readonly SHARED<I_ADVERT_PROVIDER> provider = new(() => new OWN_ADVERTS());

    static readonly SHARED<AD_MANAGER?> instance = new();

    public INTERSTITIAL_AD_HANDLER interstitial_ad_handler { get; } = new();

    public REWARDED_AD_HANDLER rewarded_ad_handler { get; } = new();

    /// <summary>The provider has started.</summary>
    public bool inited { get; private set; }

    public static AD_MANAGER get()
    {
        init();
        return instance.obj;
    }

    public static void init()
    {
        if (instance.is_valid)
            return;

        // Set before the rest, so that a further call of init or get returns at the check above
        // and starts nothing twice.
        instance.value = UTILITIES.create_kept_component<AD_MANAGER>();

        var app_data = F2P_SAVE_MANAGER.get_app_data();
        set_gdpr(app_data.gdpr_consent);
        set_do_not_sell(app_data.do_not_sell_consent);
        set_is_child_directed(app_data.is_child_directed_consent);
        // Not awaited: get can return while inited is still false. The consent calls stand above
        // because the provider must hear them before initialise.
        ENGINE.world.MainThread.Forget(instance.value.start_provider());
    }

    protected override void OnStep()
    {
        interstitial_ad_handler.update();
        rewarded_ad_handler.update();
    }

    protected override void OnPaused(bool paused)
    {
        if (inited)
            provider.value.on_application_pause(paused);
    }

    async Task start_provider()
    {
        await provider.value.initialise();
        // Stays false if initialise throws, and then no advert is loaded here.
        inited = true;
        interstitial_ad_handler.load_ad();
        rewarded_ad_handler.load_ad();
    }

    static void set_gdpr(bool consent)
    {
        provider.value.set_consent(consent);
        // The flag is the reverse of the consent: consent true sends "False".
        provider.value.set_meta_data("AdMob_TFUA", $"{!consent}");
    }

    static void set_do_not_sell(bool do_not_sell) => provider.value.set_meta_data("do_not_sell", $"{do_not_sell}");

    static void set_is_child_directed(bool is_child_directed)
    {
        provider.value.set_meta_data("is_child_directed", $"{is_child_directed}");
        provider.value.set_meta_data("AdMob_TFCD", $"{is_child_directed}");
        provider.value.set_meta_data("AdMob_MaxContentRating", MAX_AD_CONTENT_RATING);
    }
}
