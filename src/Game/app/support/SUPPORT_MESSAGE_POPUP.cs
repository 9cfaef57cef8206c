/*
 * Composes a support message from the player's story and facts about the game, to be copied or
 * mailed. show_popup gathers the facts once and adapts the explanation and the mail button to
 * whether there is an address. Both buttons then send the same message, and the copy label tells
 * whether the clipboard is up to date.
 */
using System.Runtime.InteropServices;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows what the player can send to those who made the game. It is copied, or opened in the player's mail program.</summary>
public class SUPPORT_MESSAGE_POPUP : F2P_POPUP
{
    public Label explanation_label = null!;
    public LocalisedText explanation_ls = null!;
    public LocalisedText explanation_without_mail_ls = null!;

    /// <summary>Where the player says what happened.</summary>
    public TextField story_field = null!;

    /// <summary>What the game adds.</summary>
    public Label facts_label = null!;
    public SCROLL_RECT_EX list = null!;
    public Label copy_label = null!;
    public BASE_BUTTON mail_button = null!;
    public LocalisedText subject_ls = null!;
    public LocalisedText opening_ls = null!;
    public LocalisedText game_ls = null!;
    public LocalisedText copy_ls = null!;
    public LocalisedText copied_ls = null!;

    string facts = "";

    /// <summary>
    /// Put together at each use, so it holds the story as typed so far, with the facts as they were
    /// when the popup was shown.
    /// </summary>
    string message => $"{opening_ls}\n{story_field.Text}\n\n{facts}";

    public void show_popup()
    {
        // Kept in a field because gathering them clears alt_account; composing again for each
        // button would lose that line.
        facts = compose_facts();
        facts_label.Text = facts;
        copy_label.Text = $"{copy_ls}";

        var can_be_mailed = KELVO_HELPSHIFT_MANAGER.support_address.value != "";
        explanation_label.Text = $"{(can_be_mailed ? explanation_ls : explanation_without_mail_ls)}";
        UTILITIES.set_object_visible(mail_button, can_be_mailed);

        if (!is_popup_active)
            show();

        // Sized to the text just set, before scrolling to the top.
        list.Content.Height = facts_label.PreferredHeight;
        list.scrollToTop();
    }

    public void copy_button_pressed()
    {
        World.Host.Clipboard = message;
        copy_label.Text = $"{copied_ls}";
    }

    public void mail_button_pressed() => World.Host.OpenMail(KELVO_HELPSHIFT_MANAGER.support_address.value, $"{subject_ls}", message);

    /// <summary>What was copied is no longer all there is to say.</summary>
    public void on_story_changed(string story) => copy_label.Text = $"{copy_ls}";

    /// <summary>
    /// The field user_id looks up SUPPORT_USER_ID. The invariant form keeps the key the same in
    /// every system language, where Turkish rules would change the i.
    /// </summary>
    static string get_name(string field) => F2P_UTILITIES.get_localized_string($"SUPPORT_{field.ToUpperInvariant()}");

    string compose_facts()
    {
        var fields = KELVO_HELPSHIFT_MANAGER.get_custom_issue_fields().Select(field => $"{get_name(field.Key)}: {field.Value}");
        var game = F2P_UTILITIES.get_localized_string(game_ls.Key, [UTILITIES.get_version(), RuntimeInformation.OSDescription]);
        return $"{game}\n{string.Join('\n', fields)}";
    }
}
