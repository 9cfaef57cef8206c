namespace Kelvo.Game;

/// <summary>Nobody sends adverts to a desktop, so the prowlers play their own. Between rounds there are none.</summary>
public class OWN_ADVERTS : I_ADVERT_PROVIDER
{
    const string SCENE = "Assets/Scenes/Advert";

    public bool is_ready(AD_KIND kind) => kind == AD_KIND.REWARDED;

    public void show(AD_HANDLER handler) => ENGINE.world.MainThread.Forget(play(handler));

    static async Task play(AD_HANDLER handler)
    {
        try
        {
            var scenes = ENGINE.world.Scenes;
            var scene = await UTILITIES.load_scene_async(SCENE, additive: true).Task;
            var root = scene.Roots[0];
            root.MoveTo(scenes.Active);
            scenes.Unload(scene);
            root.GetBelow<ADVERT>(alsoInactive: true)!.play(handler);
        }
        catch (Exception error)
        {
            handler.ad_failed_show(error.Message);
        }
    }
}
