namespace Kelvo.Game;

/// <summary>The scenes of the game by address.</summary>
public static class SCENE_STYLE
{
    public const string INTRO_SCENE = "Assets/Scenes/Intro";
    public const string MENUS_SCENE = "Assets/Scenes/Menus";
    public const string MAP_SCENE = "Assets/Scenes/MapScene";
    public const string CASH_BUILDER_PARENT_SCENE = "Assets/Scenes/Gameplay/CashBuilder/CashBuilderParent";
    public const string INDIVIDUAL_PROWLE_PARENT_SCENE = "Assets/Scenes/Gameplay/IndividualProwle/MIRL/IndividualProwleParent";
    public const string FINAL_PROWLE_PARENT_SCENE = "Assets/Scenes/Gameplay/FinalProwle/MIRL/FinalProwleParent";
    public const string INTERSTITIAL_AD_SCENE = "Assets/Scenes/InterstitialAd";
    public const string MULTI_DEVICE_POPUP_SCENE = "Assets/Scenes/MultiDevicePopup";
    public const string DEFAULT_FIRST_SCENE = INTRO_SCENE;

    /// <summary>What is stored on this device. Players' builds don't have it.</summary>
    public const string APP_DATA_UTIL_SCENE = "Assets/Scenes/Development/AppDataUtil";

    public const string FIRST_SCENE_PREFERENCE = "FIRST_SCENE";

    /// <summary>With this one the game begins. Only developers can choose another.</summary>
    public static string FIRST_SCENE =>
        !GLOBAL.IS_DEVELOPMENT_BUILD ? DEFAULT_FIRST_SCENE
        : UTILITIES.get_config_value("app_utils", false) ? APP_DATA_UTIL_SCENE
        : UTILITIES.get_player_prefs(FIRST_SCENE_PREFERENCE, DEFAULT_FIRST_SCENE);
}
