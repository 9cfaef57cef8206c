/*
 * Chooses a layout and a progress bar by the kind of content in the options, then has the base
 * popup do the showing. For pieces and red stars, describe also writes the title and subtitle into
 * the caller's own options object, so it has to run before those options go to the base. Other
 * content, or options of another type, get the default style and an empty bar.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Explains an item or a currency. For the pieces and red stars of a prowler it also says what they are good for.</summary>
public class DESCRIBABLE_INFO_POPUP : GENERIC_POPUP
{
    public STYLE default_style = null!;
    public STYLE prowler_pieces_style = null!;
    public STYLE red_stars_style = null!;

    public PROGRESS_BAR progress_bar = null!;

    /// <summary>On the bar of a prowler that has all its stars.</summary>
    public LocalisedText prowler_maxed_bar_override_ls = null!;

    /// <summary>{0} is the number of the star, {1} by how many per cent it raises the offers.</summary>
    public LocalisedText red_star_boost_subtitle_ls = null!;

    /// <summary>What the pieces can do next; {0} is how many are missing.</summary>
    public ADVANCE_MESSAGE[] advance_messages = [];

    public override void show_popup_with_callback(
        GENERIC_POPUP_PARAMS options,
        Action? new_ok_callback = null,
        Action? new_cancel_callback = null,
        GENERIC_POPUP_CANCEL_CHECK_ACTION? new_generic_popup_cancel_check_action = null)
    {
        var (style, bar) = describe(options);

        // Containers are switched off as well as on, so that a style left from an earlier showing
        // goes when the popup is used again for other content.
        foreach (var each in new[] { default_style, prowler_pieces_style, red_stars_style })
            each.container.SetActive(each == style);

        // Set before the base call, since show_title_graphic looks for its label below this
        // parent.
        title_graphic_parent = style.title_graphic_parent;
        base.show_popup_with_callback(options, new_ok_callback, new_cancel_callback, new_generic_popup_cancel_check_action);
        progress_bar.set_bar_level(bar.current, bar.maximum, bar.override_text);
    }

    protected override void show_title_graphic(GENERIC_POPUP_PARAMS options)
    {
        base.show_title_graphic(options);

        // Without a prefab, or with a value of 0, the label keeps its text.
        if (options is DESCRIBABLE_INFO_POPUP_PARAMS { describable_content: RED_STAR_CONTENT { value: > 0 } red_star, title_graphic_prefab: not null }
            && title_graphic_parent?.GetBelow<Label>() is { } label)
            UTILITIES.set_write_only_text(label, red_star.value);
    }

    (STYLE, BAR) describe(GENERIC_POPUP_PARAMS options) => (options as DESCRIBABLE_INFO_POPUP_PARAMS)?.describable_content switch
    {
        PROWLER_PIECE_CONTENT pieces => (prowler_pieces_style, describe_pieces(options, pieces.prowler.Id)),
        RED_STAR_CONTENT red_star => (red_stars_style, describe_red_star(options, red_star)),
        _ => (default_style, BAR.empty),
    };

    BAR describe_pieces(GENERIC_POPUP_PARAMS options, string prowler_id)
    {
        var info = PROWLER_COLLECTION_MANAGER.get().get_prowler_advance_info(prowler_id);
        options.title = get_name(prowler_id);

        // If no message has this state, the subtitle stays as the caller set it. With 30 pieces
        // required and 12 owned, {0} becomes 18; with 35 owned it is 0, not -5.
        if (Array.Find(advance_messages, message => message.state == info.state) is { } message)
            options.sub_title = string.Format(message.localized_string.Text, Math.Max(0, info.pieces_required - info.pieces_owned));

        var is_maxed = info.state == PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE.RANK_MAXED;
        return new BAR(info.pieces_owned, info.pieces_required, is_maxed ? prowler_maxed_bar_override_ls.Text : "");
    }

    BAR describe_red_star(GENERIC_POPUP_PARAMS options, RED_STAR_CONTENT red_star)
    {
        // A value of 0 is described as the first star, so the ordinal turned into an index is at
        // least 1.
        var number = Math.Max(1, red_star.value);
        var boost = PROWLER_COLLECTION_MANAGER.get().get_red_star_rank_offer_boost(GLOBAL.ORDINAL_TO_INDEX(number));
        options.title = get_name(red_star.prowler.Id);
        options.sub_title = string.Format(red_star_boost_subtitle_ls.Text, number, boost);
        return BAR.empty;
    }

    static string get_name(string prowler_id) =>
        PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).get_long_name(new_line_after_the: false, the_size_percent: 75);

    /// <summary>What is shown for one kind of content only.</summary>
    public class STYLE
    {
        public Node container = null!;
        public Node title_graphic_parent = null!;
    }

    public class ADVANCE_MESSAGE
    {
        public STABLE_ENUM<PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE> state;
        public LocalisedText localized_string = null!;
    }

    public class DESCRIBABLE_INFO_POPUP_PARAMS : GENERIC_POPUP_PARAMS
    {
        public IDESCRIBABLE_CONTENT? describable_content;
    }

    readonly record struct BAR(int current, int maximum, string override_text = "")
    {
        /// <summary>
        /// Not the same as default(BAR), which skips the constructor and so would have a maximum of
        /// 0 and a null text.
        /// </summary>
        public static BAR empty => new(current: 0, maximum: 1);
    }
}
