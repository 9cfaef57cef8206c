using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The page of one prowler. Its main button does whatever can be done next: unlock it, give it a star, or find pieces for that.</summary>
public partial class PROWLER_DETAIL : MENU_SCREEN_WITH_MENU_BARS
{
    const string LEVEL_ANIMATION_NORMAL = "Progress";
    const string LEVEL_ANIMATION_MAX = "Max";
    const string IN_REACH_ANIM = "InReach";
    const string OUT_OF_REACH_ANIM = "OutOfReach";
    const string ARTICLE_COLOUR = "#FFE98A";

    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Animator prowler_detail_animator = null!;
    public Image room = null!;
    public CrossFade prowler_big_image = null!;
    public Label power = null!;

    public Label prowler_detail_name = null!;

    /// <summary>How large the article of its name is, in per cent.</summary>
    public int prowler_the_percent = 66;
    public PROWLER_STARS prowler_detail_stars = null!;

    public Image prowler_pieces_image = null!;
    public Label pieces_label = null!;
    public PROGRESS_BAR prowler_detail_rank_progress_bar = null!;

    /// <summary>What the pieces are for: to unlock it, for the second star and so on, and for nothing more.</summary>
    public LocalisedText[] pieces_ls = [];
    public LocalisedText bar_override_ls = null!;

    public LocalisedText level_stars_info_popup_header_ls = null!;
    public LocalisedText level_stars_info_popup_body_ls = null!;
    public LocalisedText level_stars_info_popup_ok_ls = null!;

    public Animator prowler_level_animator = null!;
    public Label prowler_detail_level = null!;
    public LocalisedText level_format_ls = null!;
    public PROGRESS_BAR prowler_detail_level_progress_bar = null!;
    public BASE_BUTTON prowler_level_button = null!;
    public Label level_button_text = null!;
    public LocalisedText level_up_ls = null!;
    public LocalisedText level_max_ls = null!;
    public INDICATOR level_up_indicator = null!;

    /// <summary>Which prowler it is. It outlives the menus, since they may open again on this page.</summary>
    static readonly SHARED<string> prowler_id = new(() => "");

    PROWLER_ITEM item = new();

    public PROWLER_CONTENT shown_prowler => PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id.value);

    public static readonly SIGNAL<Action<string>> prowler_detail_level_button_delegate = new();
    public static readonly SIGNAL<Action<string>> prowler_detail_show_prowler_stats_delegate = new();

    /// <summary>Before the page is shown, or while it is.</summary>
    public void init(string prowler_detail_id)
    {
        if (IsActiveAndEnabled)
            save_favourite_changes();

        prowler_id.value = prowler_detail_id;

        if (IsActiveAndEnabled)
            show_prowler();
    }

    public void level_button_clicked()
    {
        PROWLER_LESSONS.dismiss(lesson_of_level_button);
        prowler_detail_level_button_delegate.raise?.Invoke(item.id);
    }

    public void info_button_pressed() => prowler_detail_show_prowler_stats_delegate.raise?.Invoke(item.id);

    /// <summary>Tells what both are good for, and what they take.</summary>
    public void levels_and_stars_info_button_pressed() => show_or_hide_generic_popup.raise?.Invoke(
        new()
        {
            title = level_stars_info_popup_header_ls.Text,
            body = level_stars_info_popup_body_ls.Text,
            ok_text = level_stars_info_popup_ok_ls.Text,
            has_x_button = true,
        });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, get_prowler_details);
        PROWLER_COLLECTION_MANAGER.collection_updated.listen(this, get_prowler_details);
        show_prowler();
    }

    protected override void OnDisabled()
    {
        is_advancing = false;
        save_favourite_changes();
        base.OnDisabled();
    }

    void show_prowler()
    {
        get_prowler_details();
        show_favourite();
    }

    void get_prowler_details()
    {
        if (prowler_id.value == "" || is_advancing)
            return;

        var content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id.value);
        item = PROWLER_ITEM.of(content, prowler_content_so);

        UTILITIES.play_anim(prowler_detail_animator, get_anim());
        show_face();
        prowler_detail_name.Text = get_name(content);
        prowler_detail_stars.show(item);
        show_pieces();
        show_level();
        show_main_button();
    }

    string get_anim() => item switch
    {
        { prowler_found: true } => PROWLER_ENTRY.FOUND_ANIM,
        { can_unlock: true } => PROWLER_ENTRY.UNLOCK_ANIM,
        _ => PROWLER_ENTRY.MISSING_ANIM,
    };

    void show_face()
    {
        room.Picture = item.look?.room;
        prowler_big_image.Picture = prowler_big_image.From = item.look?.prowle_collection_big_sprite;
        prowler_big_image.To = item.look?.glance_sprite;
        prowler_pieces_image.Picture = item.look?.prowle_collection_pieces_sprite;
        power.Text = UTILITIES.get_string_with_thousand_separators(item.prowler_power);
    }

    // The article has a line and a colour of its own.
    string get_name(PROWLER_CONTENT content) =>
        $"<color={ARTICLE_COLOUR}>{content.get_long_name(new_line_after_the: true, prowler_the_percent).Replace("<br>", "</color><br>")}";

    void show_pieces()
    {
        var has_all = item is { prowler_found: true, has_all_stars: true };
        var step = item.prowler_found ? item.prowler_stars_current : 0;
        pieces_label.Text = pieces_ls[has_all ? ^1 : Math.Clamp(step, 0, pieces_ls.Length - 1)].Text;

        if (has_all)
            prowler_detail_rank_progress_bar.set_bar_level(1, 1, bar_override_ls.Text);
        else
            prowler_detail_rank_progress_bar.set_bar_level(item.bar_min, item.bar_max);
    }

    void show_level()
    {
        var is_at_players_level = item.prowler_level >= KELVO_SAVE_MANAGER.get().player_level;
        level_format_ls.Arguments = [item.prowler_level];
        prowler_detail_level.Text = level_format_ls.Text;
        UTILITIES.play_anim(prowler_level_animator, is_at_players_level ? LEVEL_ANIMATION_MAX : LEVEL_ANIMATION_NORMAL);
        prowler_detail_level_progress_bar.set_bar_level(
            KELVO_SAVE_MANAGER.get().prowler_xp, PROWLER_COLLECTION_MANAGER.get().get_xp_for_next_level(item.prowler_level));

        level_button_text.Text = (is_at_players_level ? level_max_ls : level_up_ls).Text;
        var highest_level = PROWLER_LEVELLING.get_can_level_up(item.id);
        level_up_indicator.setup(highest_level);
        prowler_level_button.Interactable = highest_level > 0;

        if (highest_level > 0)
            UTILITIES.play_anim(level_up_indicator.Node.Get<Animator>()!, is_next_level_affordable() ? IN_REACH_ANIM : OUT_OF_REACH_ANIM);
    }

    bool is_next_level_affordable()
    {
        var prowler = PROWLER_COLLECTION_MANAGER.get().get_prowler(item.id)!;
        return new PROWLER_LEVELS_PURCHASE(prowler, prowler.level + 1).is_affordable;
    }
}
