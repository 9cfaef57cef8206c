using System.Collections;

namespace Kelvo.Game;

/// <summary>Between a won head-to-head and the menus: announces an advert, shows it, and goes on in every case.</summary>
public class INTERSTITIAL_AD_SCENE : BASE_SCENE_DATA_DRIVEN
{
    public Node message_root = null!;

    const float SECONDS_BEFORE_SHOWING_AD = 2;

    /// <summary>Nobody's first games are interrupted.</summary>
    const int MIN_ROUNDS_BEFORE_ADS = 4;

    /// <summary>What follows a head-to-head.</summary>
    public static string get_next_scene(bool player_won)
    {
        var save_manager = KELVO_SAVE_MANAGER.get();
        var shows_ad = player_won
            && save_manager.has_played_minimum_individual_prowles(MIN_ROUNDS_BEFORE_ADS)
            && !save_manager.user_data.disable_adverts
            && AD_MANAGER.get().interstitial_ad_handler.interstitial_ad_available();
        return shows_ad ? SCENE_STYLE.INTERSTITIAL_AD_SCENE : SCENE_STYLE.MENUS_SCENE;
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        fade_from_black();
        StartRoutine(show_ad());
    }

    IEnumerator show_ad()
    {
        F2P_SAVE_MANAGER.get().user_data.num_interstitial_ads_seen++;
        F2P_SAVE_MANAGER.get().save();

        yield return new WaitSeconds(SECONDS_BEFORE_SHOWING_AD);
        UTILITIES.hide_object(message_root);
        yield return WaitForEndOfFrame.Instance;

        // An advert may take the speakers for itself; the sounds are made anew for what comes after it.
        KELVO_SOUND_MANAGER.get().init();
        AD_MANAGER.get().interstitial_ad_handler.show_ad(load_menus);
    }

    void load_menus() => World.MainThread.Forget(load_scene(SCENE_STYLE.MENUS_SCENE));
}
