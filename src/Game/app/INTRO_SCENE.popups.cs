/*
 * Passes requests for popups on to the popup objects of the scene. The methods listen to signals
 * of the sign-in screen and the sign-in manager, hooked up in scene_data_driven_onenable, and hand
 * the callbacks through unchanged.
 */
namespace Kelvo.Game;

/// <remarks>Screens and services ask for popups; the scene has them.</remarks>
public partial class INTRO_SCENE
{
    void show_or_hide_generic_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_popup_slide.obj.show_or_hide(options, ok_callback, cancel_callback, check);

    void show_recover_popup(PLAYER_INFO player_info, Action ok_callback, Action cancel_callback) =>
        recover_popup.obj.show_popup_with_callback(player_info, ok_callback, cancel_callback);

    void show_email_popup(Action<string, string> ok_callback, Action cancel_callback) => email_popup.obj.show(ok_callback, cancel_callback);
}
