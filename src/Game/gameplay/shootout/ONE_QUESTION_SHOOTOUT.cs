namespace Kelvo.Game;

public delegate void ONE_QUESTION_SHOOTOUT_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>
/// Each prowler has its day of the week. On that day the player can challenge it, once: one question, for a prize. The list
/// begins with whoever waits for that.
/// </summary>
public partial class ONE_QUESTION_SHOOTOUT : MENU_SCREEN_WITH_MENU_BARS
{
    public ONE_QUESTION_SHOOTOUT_SO one_question_shootout_so = null!;
    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public OQS_ITEM item_prefab = null!;
    public OQS_AVAILABLE_ITEM available_item_prefab = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_group = null!;
    public TUTORIAL_POPUP tut56_oqs = null!;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    public static readonly SIGNAL<ONE_QUESTION_SHOOTOUT_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>The home screen has just told the player what this is.</summary>
    bool show_challenge_tutorial;

    public void set_show_challenge_tutorial(bool flag) => show_challenge_tutorial = flag;

    /// <summary>Each time that the menus lead here.</summary>
    public void init()
    {
        show_list();
        dynamic_layout_group.Placement.AnchoredPosition = default;
    }

    /// <summary>Each time that the screen has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        CallLater(show_oqs_results, PAUSE_BEFORE_SHOWING_POPUP);
        show_tutorial();
    }

    public void oqs_show_info_popup() => show_or_hide_popup.raise?.Invoke(new()
    {
        title = $"{one_question_shootout_so.oqs_title_text_ls}",
        body = $"{one_question_shootout_so.oqs_popup_info_text_ls}",
        has_x_button = true,
    });
}
