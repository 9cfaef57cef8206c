/*
 * Fills one entry of the shootout list from an OQS_PROWLER_ITEM and reports presses on its info
 * button. init sets what all entries share and then calls show_state, which chooses animation and
 * description by ownership and day; OQS_AVAILABLE_ITEM overrides that step for prowlers that can
 * be challenged.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void OQS_ITEM_PROWLER_INFO_POPUP_DELEGATE(OQS_PROWLER_ITEM prowler_item);

/// <summary>A prowler in the list of the shootout: what it pays, and when it can be challenged.</summary>
public class OQS_ITEM : Component
{
    public const string CHALLENEGED_ANIM = "Challenged";
    public const string UNAVAILABLE_ANIM = "Unavailable";
    public const string MISSING_ANIM = "Missing";

    public ONE_QUESTION_SHOOTOUT_SO one_question_shootout_so = null!;
    public Animator oqs_animator = null!;
    public Image prowler_image = null!;
    public Image light = null!;
    public Label prowler_name = null!;
    public PROWLER_STARS prowler_stars = null!;
    public DESCRIBE reward_details = null!;

    /// <summary>When its day is, or what it asks about today.</summary>
    public Label next_available_desc = null!;

    public static readonly SIGNAL<OQS_ITEM_PROWLER_INFO_POPUP_DELEGATE> oqs_item_prowler_info_popup_delegate = new();

    protected OQS_PROWLER_ITEM oqs_prowler_item = null!;

    public void init(OQS_PROWLER_ITEM item)
    {
        // Kept first, because show_state and the info button read the field.
        oqs_prowler_item = item;
        prowler_name.Text = item.content.nickname;
        prowler_image.Picture = item.prowler.look?.prowle_collection_sprite;
        light.Picture = item.prowler.look?.light;
        prowler_stars.show(item.prowler);
        // For a prowler without a current rank this is the first reward above zero: with values 0,
        // 50, 100 and no stars it shows 50.
        reward_details.setup_with_ref(item.reward_currency, amount: item.current_reward);
        show_state();
    }

    public void prowler_info_button_pressed() => oqs_item_prowler_info_popup_delegate.raise?.Invoke(oqs_prowler_item);

    protected virtual void show_state()
    {
        // The order decides: an unowned prowler counts as missing even on its day, and only an
        // owned one of another day gets to the text with its day.
        var (anim, text) = oqs_prowler_item switch
        {
            { prowler.prowler_found: false } => (MISSING_ANIM, $"{one_question_shootout_so.not_unlocked_text_ls}"),
            { is_of_today: true } => (CHALLENEGED_ANIM, $"{one_question_shootout_so.challenged_text_ls}"),
            { content.oqs_active_day: var day } => (
                UNAVAILABLE_ANIM, $"{one_question_shootout_so.available_text_ls} {one_question_shootout_so.convert_display_day(day)}"),
        };
        next_available_desc.Text = text;
        UTILITIES.play_anim(oqs_animator, anim);
    }
}
