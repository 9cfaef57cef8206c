using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks whether to pay gold instead of waiting, which can be done a few times only.</summary>
public class SKIP_WITH_GOLD_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public Label header_label = null!;
    public Label body_label = null!;
    public Label ok_button_label = null!;
    public Label purchases_remaining_label = null!;
    public BASE_BUTTON ok_button = null!;

    /// <summary>{0}: how many times are left.</summary>
    public LocalisedText purchases_remaining_format_ls = null!;

    POPUP_PARAMS options;
    Action? unaffordable_callback;

    public record struct POPUP_PARAMS(string header_text, string body_text, string ok_button_text, int purchases_remaining, bool is_affordable);

    /// <param name="new_unaffordable_callback">Called in place of the first one when the player has too little gold.</param>
    public void show_popup(POPUP_PARAMS new_options, Action? new_ok_callback, Action? new_cancel_callback, Action? new_unaffordable_callback)
    {
        options = new_options;
        unaffordable_callback = new_unaffordable_callback;
        header_label.Text = options.header_text;
        body_label.Text = options.body_text;
        ok_button_label.Text = options.ok_button_text;
        purchases_remaining_format_ls.Arguments = [Math.Max(0, options.purchases_remaining)];
        purchases_remaining_label.Text = purchases_remaining_format_ls.Text;
        ok_button.Interactable = options.purchases_remaining > 0;
        show_popup_with_callback(new_ok_callback, new_cancel_callback);
    }

    public override void ok_button_pressed()
    {
        if (options.is_affordable)
        {
            base.ok_button_pressed();
            return;
        }

        hide();
        answer(unaffordable_callback);
    }
}
