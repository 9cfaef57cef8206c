/*
 * Fills and shows the popup that compares a prowler at its present level with the same prowler at
 * the player's level. show_levelup_prowler_popup must come first: it creates levels, the purchase
 * that the texts, show_cost and the answers to the buttons read. show_again then only refreshes
 * the costs, unlocks the buttons and shows the popup, so it can be called again for the same
 * offer.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void PROWLER_LEVELLING_POPUP_LEVEL_UP_DELEGATE(COLLECTED_PROWLER prowler, int old_level, long current_offer, long new_offer);

public delegate void PROWLER_LEVELLING_POPUP_CLOSE_DELEGATE();

/// <summary>The chosen opponent can be raised to the player's level just before the round. Then it has more to offer.</summary>
public partial class PROWLER_LEVELLING_POPUP : F2P_POPUP
{
    const string LVL_TEXT = "LVL ";
    const string LEVEL_DIVIDER = "/";
    const string CASH_ICON = "<sprite=2> ";
    const string XP_ICON = "<sprite=6> ";

    public PROWLER_LEVELLING_POPUP_SO prowler_levelling_popup_so = null!;
    public Image prowler_image = null!;
    public Label name_label = null!;
    public Label power_label = null!;
    public Label subtitle_label = null!;
    public Label level_label = null!;
    public Label new_level_label = null!;
    public Label current_offer_caption = null!;
    public Label current_offer_label = null!;
    public Label new_offer_caption = null!;
    public Label new_offer_label = null!;
    public Label cash_cost_label = null!;
    public Label xp_cost_label = null!;

    /// <summary>
    /// Made anew with each call of show_levelup_prowler_popup, for one prowler and one target
    /// level.
    /// </summary>
    PROWLER_LEVELS_PURCHASE levels = null!;
    /// <summary>
    /// Both offers are kept past the display because levelup_prowler hands them to the listeners
    /// once the purchase is through.
    /// </summary>
    long current_offer;
    long new_offer;
    Action choose_again = null!;

    /// <summary>The prowler has been raised, and is paid for.</summary>
    public static readonly SIGNAL<PROWLER_LEVELLING_POPUP_LEVEL_UP_DELEGATE> prowler_levelling_popup_level_up_delegate = new();

    /// <summary>The round is to go on with the prowler as it is.</summary>
    public static readonly SIGNAL<PROWLER_LEVELLING_POPUP_CLOSE_DELEGATE> prowler_levelling_popup_close_delegate = new();

    /// <param name="max_middle_offer">What the middle offer is at the player's level.</param>
    /// <param name="on_back">The player wants to choose once more.</param>
    public void show_levelup_prowler_popup(COLLECTED_PROWLER prowler, long middle_offer, long max_middle_offer, int player_level, Action on_back)
    {
        choose_again = on_back;
        // Comes before the labels, which read old_level from it, and before show_again, which
        // reads the prices.
        levels = new(prowler, player_level);
        (current_offer, new_offer) = (middle_offer, max_middle_offer);

        show_prowler(PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler.id));
        power_label.Text = UTILITIES.to_string(
            PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(levels.old_level, prowler.stars, prowler.red_stars));
        level_label.Text = $"{LVL_TEXT}{levels.old_level}";
        // Both sides are the player's level: at level 12 the label reads 12/12.
        new_level_label.Text = $"{player_level}{LEVEL_DIVIDER}{player_level}";
        show_offer(current_offer_caption, prowler_levelling_popup_so.popup_crt_offer_text_ls, levels.old_level, current_offer_label, current_offer);
        show_offer(new_offer_caption, prowler_levelling_popup_so.popup_new_offer_text_ls, player_level, new_offer_label, new_offer);
        show_again();
    }

    /// <summary>Makes the same offer to a player who may have more by now.</summary>
    public void show_again()
    {
        show_cost();
        allow_answers(true);
        show();
    }

    /// <summary>
    /// Also runs as the on_done of offer_more, so prices and recommendation follow what the player
    /// can afford after that call.
    /// </summary>
    void show_cost()
    {
        cash_cost_label.Text = CASH_ICON + levels.cash_text;
        xp_cost_label.Text = XP_ICON + levels.xp_text;
        levelup_button.MustBeMeant = true;

        if (levels.is_affordable)
            recommend(levelup_button, close_button);
        else
            recommend(close_button, levelup_button);
    }

    void show_prowler(PROWLER_CONTENT content)
    {
        prowler_image.Picture = EXPRESSION_FADER.find_prowler_texture(content.image_prefix, EXPRESSION_FADER.EXPRESSION_TYPE.IDLE2);
        name_label.Text = content.nickname;
        // The nickname has to be in place before Text is read in the next line, or the subtitle
        // would be built without it.
        prowler_levelling_popup_so.popup_subtitle_text_ls.Arguments = [content.nickname];
        subtitle_label.Text = prowler_levelling_popup_so.popup_subtitle_text_ls.Text;
    }

    /// <summary>
    /// Serves both offers. The level goes into the caption, so its argument is set before Text is
    /// read, while the amount goes to its own label behind the cash icon.
    /// </summary>
    static void show_offer(Label caption, LocalisedText caption_text, int level, Label value, long offer)
    {
        caption_text.Arguments = [level];
        caption.Text = caption_text.Text;
        value.Text = CASH_ICON + BASE_UTILITIES.get_string_with_multiplier_prefix((int)offer);
    }
}
