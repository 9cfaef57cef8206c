/*
 * Works the settings popup as a player would and checks what that does to the sound, to the stored
 * app data and to the button for an outside network. Both tests go through OpenSettings and
 * CloseSettings, which also assert that the popup has really opened or closed, and through Find,
 * which reaches its parts by node name.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Game;
using Kelvo.Tests.App;

namespace Kelvo.Tests.Menus;

public class SettingsPopupTests : PlayedMenus
{
    static SETTINGS_POPUP Settings => Menus.settings_popup.obj;

    static SOUND_MANAGER Sounds => SOUND_MANAGER.get();

    [Fact]
    public void What_is_switched_is_heard_at_once_and_kept()
    {
        OpenMenusAsOldHand();
        OpenSettings();

        Click(Find("music").GetBelow<Toggle>()!.Node);
        Assert.False(Sounds.is_music_playing(SOUND_STYLE.MUSIC_GROUP.GENERIC));
        Click(Find("music").GetBelow<Toggle>()!.Node);
        Assert.True(Sounds.is_intro_music_playing(SOUND_STYLE.MUSIC_ID.MAIN_MENU_BG_MUSIC));
        Click(Find("effects").GetBelow<Toggle>()!.Node);
        Click(Find("fast-mode").GetBelow<Toggle>()!.Node);
        CloseSettings();

        // Loaded from the save instead of asked of the live settings. Music was switched twice and
        // is on again; effects and fast mode were switched once, to off and on.
        var kept = SAVE_MANAGER.load_body<APP_DATA>("app_data")!;
        Assert.Equal((true, false, true), (kept.get_music_enabled(), kept.get_sfx_enabled(), kept.prowle_fast_mode_enabled));
    }

    [Fact]
    public void Outside_services_are_offered_where_there_are_any_and_a_silent_one_can_be_asked_again()
    {
        OpenMenusAsOldHand(() => KELVO_SIGNIN_MANAGER.init());
        OpenSettings();
        Assert.False(Find("network").IsActive);
        CloseSettings();

        var services = new OutsideServices { IsSilent = true };
        OUR_FACEBOOK_MANAGER.platform.value = services;
        F2P_FACEBOOK_MANAGER.get()!.init();
        // At 15 the button stays hidden although there is a service now; at 16 it appears.
        F2P_SAVE_MANAGER.get_app_data().player_age = 15;
        OpenSettings();
        Assert.False(Find("network").IsActive);
        CloseSettings();

        F2P_SAVE_MANAGER.get_app_data().player_age = 16;
        OpenSettings();
        var network = Find("network").Get<BASE_BUTTON>()!;
        Click(network.Node);
        // The silent service leaves the button locked until the popup is opened anew.
        Assert.False(network.Interactable);
        CloseSettings();
        OpenSettings();
        Assert.True(network.Interactable);
    }

    /// <summary>
    /// Inactive nodes are included, because the network button is also looked up while it is
    /// hidden. Throws if nothing has that name.
    /// </summary>
    static Node Find(string name) => Settings.Node.GetAllBelow<Component>(alsoInactive: true).First(component => component.Node.Name == name).Node;

    void OpenSettings()
    {
        Click(Menus.top_bar.obj.settings_button.obj.Node);
        Step(60);
        Assert.True(Settings.is_popup_active);
    }

    void CloseSettings()
    {
        Press(Kelvo.Engine.Hosts.Key.Escape);
        Assert.False(Settings.is_popup_active);
    }
}
