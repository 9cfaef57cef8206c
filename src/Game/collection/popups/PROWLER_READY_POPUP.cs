using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void PROWLER_READY_POPUP_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

public delegate void PROWLER_READY_POPUP_TUTORIAL_DISMISS_POPUP_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

/// <summary>Tells the player which prowler can be unlocked, or can have its first red star, and leads there.</summary>
public class PROWLER_READY_POPUP : F2P_POPUP
{
    /// <summary>With the id of a prowler: the player who has said that it can wait.</summary>
    const string REFUSED_BY_PREFERENCE = "prowler_ready_refused_by.";

    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Label name_label = null!;
    public Label body_label = null!;
    public Label unlock_button_label = null!;
    public Image prowler_image = null!;
    public Label red_star_label = null!;
    public Node close_button = null!;
    public Node[] show_on_red_star_promotion = [];

    public LocalisedText prowler_ready_unlock_button_localized_string = null!;
    public LocalisedText prowler_ready_body_text_localized_string = null!;
    public LocalisedText first_prowler_ready_body_text_localized_string = null!;
    public LocalisedText red_star_promotion_unlock_text_localized_string = null!;

    /// <summary>{0}: the prowler.</summary>
    public LocalisedText red_star_promotion_body_text_localized_string = null!;

    // Each points at the button. The first that has not been shown yet comes.
    public TUTORIAL_POPUP tut6a_prowler_ready = null!;
    public TUTORIAL_POPUP tut17_prowler_ready = null!;
    public TUTORIAL_POPUP tut62_red_star_promote_popup = null!;

    static readonly SHARED<PROWLER_READY_POPUP?> instance = new();

    /// <summary>Empty as soon as the player has answered.</summary>
    string prowler_unlock_id = "";

    public delegate void PROWLE_READY_POPUP_CLOSED_DELEGATE(bool unlock_pressed, string prowler_id);

    /// <summary>Raised at the press.</summary>
    public static readonly SIGNAL<PROWLE_READY_POPUP_CLOSED_DELEGATE> prowle_ready_popup_closed_delegate = new();

    public static readonly SIGNAL<PROWLER_READY_POPUP_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<PROWLER_READY_POPUP_TUTORIAL_DISMISS_POPUP_DELEGATE> dismiss_tutorial_popup_delegate = new();

    /// <summary>Shows the popup for the first of these prowlers that is ready and has not been announced yet.</summary>
    /// <param name="prowler_ids">Nothing for all.</param>
    /// <param name="check_red_star_promote">Looks for owned prowlers that can have their first red star instead.</param>
    /// <returns>False also in scenes without the popup, and while it speaks of another prowler; whoever is ready is then announced later.</returns>
    public static bool prowler_ready_popup_check(IReadOnlyList<string>? prowler_ids, bool check_red_star_promote)
    {
        if (!instance.is_valid || instance.obj is not { is_popup_active: false } popup)
            return false;

        var prowler = PROWLER_COLLECTION_MANAGER.get().get_all_prowler_content()
            .Where(content => prowler_ids == null || prowler_ids.Contains(content.Id))
            .FirstOrDefault(content => check_red_star_promote ? can_have_first_red_star(content.Id) : can_be_announced(content.Id));

        if (prowler == null)
            return false;

        if (!check_red_star_promote)
            PROWLER_COLLECTION_MANAGER.get().set_prowler_unlock_popup_check(prowler.Id);

        popup.show_popup(prowler, check_red_star_promote);
        return true;
    }

    /// <summary>For players who were interrupted before they could answer: once more, and for any prowler.</summary>
    public static bool remind_of_ready_prowler() => prowler_ready_popup_check(prowler_ids: null, check_red_star_promote: false);

    public void unlock_button_pressed() => close(unlock_pressed: true);

    public void close_button_pressed()
    {
        UTILITIES.set_player_prefs(REFUSED_BY_PREFERENCE + prowler_unlock_id, player_id);
        close(unlock_pressed: false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.value = this;
    }

    static string player_id => UTILITIES.to_string(F2P_SAVE_MANAGER.get().user_data.get_id());

    static bool can_have_first_red_star(string id) =>
        PROWLER_COLLECTION_MANAGER.get().get_prowler(id) is { can_promote: true, red_stars: 0 };

    static bool can_be_announced(string id)
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        return !collection.prowler_unlock_popup_check(id)
            && UTILITIES.get_player_prefs(REFUSED_BY_PREFERENCE + id, "") != player_id
            && collection.get_prowler_advance_info(id).state == PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE.CAN_UNLOCK;
    }

    void show_popup(PROWLER_CONTENT prowler, bool is_red_star_promotion)
    {
        prowler_unlock_id = prowler.Id;
        show();
        init(prowler, is_red_star_promotion);

        TUTORIAL_POPUP[] lessons = is_red_star_promotion
            ? [tut6a_prowler_ready, tut17_prowler_ready, tut62_red_star_promote_popup]
            : [tut6a_prowler_ready, tut17_prowler_ready];

        if (Array.Find(lessons, lesson => TUTORIAL_DATA.can_show_tutorial(lesson.tutorial_id)) is { } next_lesson)
            show_tutorial_popup_delegate.raise?.Invoke(next_lesson, null, null, GLOBAL.INVALID_INT);
    }

    void init(PROWLER_CONTENT prowler, bool is_red_star_promotion)
    {
        var look = prowler_content_so.find(prowler.Id);
        var is_first = TUTORIAL_DATA.can_show_tutorial(tut6a_prowler_ready.tutorial_id);
        name_label.Text = prowler.get_long_name(new_line_after_the: false, the_size_percent: 75);
        GLOBAL.ASSERT_PTR_IS_VALID(look, "ERROR: PROWLER_READY_POPUP Prowler ID not found in prowler_content_so!");

        // What a new one looks like is told when it has been woken up.
        prowler_image.Silhouette = is_red_star_promotion ? default : EXPRESSION_FADER.INK;

        // The first prowler is where a new player goes next, so there is nothing to choose.
        UTILITIES.set_object_visible(close_button, PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count > 0);

        foreach (var part in show_on_red_star_promotion)
            UTILITIES.set_object_visible(part, is_red_star_promotion);

        if (is_red_star_promotion)
        {
            prowler_image.Picture = look?.red_star_prowler_sprite;
            red_star_label.Text = UTILITIES.to_string(PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler.Id)!.empty_red_stars);
            body_label.Text = string.Format($"{red_star_promotion_body_text_localized_string}", name_label.Text);
            unlock_button_label.Text = $"{red_star_promotion_unlock_text_localized_string}";
            return;
        }

        prowler_image.Picture = look?.prowle_collection_sprite;
        body_label.Text = $"{(is_first ? first_prowler_ready_body_text_localized_string : prowler_ready_body_text_localized_string)}";
        unlock_button_label.Text = $"{prowler_ready_unlock_button_localized_string}";
    }

    void close(bool unlock_pressed)
    {
        if (prowler_unlock_id == "")
            return;

        var prowler_id = prowler_unlock_id;
        prowler_unlock_id = "";

        foreach (var lesson in new[] { tut6a_prowler_ready, tut17_prowler_ready, tut62_red_star_promote_popup })
            dismiss_tutorial_popup_delegate.raise?.Invoke(lesson.tutorial_id, immediate: true);

        hide();
        prowle_ready_popup_closed_delegate.raise?.Invoke(unlock_pressed, prowler_id);
    }
}
