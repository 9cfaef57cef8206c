/*
 * Keeps one static delegate for showing tutorial popups, shared by the whole game and null until
 * set.
 */
namespace Kelvo.Game;

public delegate void CASH_BUILDER_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP popup, Action? finished_callback, Action? ignored_callback, int body_value);

public partial class CASH_BUILDER
{
    public static CASH_BUILDER_TUTORIAL_SHOW_POPUP_DELEGATE? show_tutorial_popup_delegate { get; set; }
}
