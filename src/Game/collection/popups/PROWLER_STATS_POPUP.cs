/*
 * Fills one page about a single prowler, starting at show_prowler_stats_popup. The id is turned
 * into content and a PROWLER_ITEM, and whether that item is found decides both the animation and
 * how much gets filled in. Picture, name, subjects and country are set in either case, while
 * level, stars, offers and the record against the player follow only for a found prowler. The
 * popup only reads from the managers and writes to its labels and images; it changes nothing in
 * the player's data.
 */
using System.Globalization;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Tells who a prowler is, what it offers, and how it has done against the player. Of one that the player doesn't own it
/// tells only what can be known of a stranger.
/// </summary>
public class PROWLER_STATS_POPUP : F2P_POPUP
{
    const string CASH_SYMBOL = "<sprite=2> ";
    const string PERCENT_SYMBOL = "%";

    public PROWLER_CONTENT_SO prowler_content_so = null!;

    /// <summary>Has a state for prowlers that are owned and one for those that are missing.</summary>
    public Animator page_animator = null!;
    public Image prowler_image = null!;
    public Label prowler_name_text = null!;
    public Label prowler_level = null!;
    public LocalisedText level_format_ls = null!;
    public Label prowler_power = null!;
    public PROWLER_STARS prowler_stars = null!;
    public Label prowler_bio_text = null!;
    public Label[] categories_values = [];

    public Label av_high_offer_value = null!;
    public Label av_middle_offer_value = null!;
    public Label av_low_offer_value = null!;

    public Label country_value = null!;
    public Image prowler_flag = null!;
    public COUNTRY uk = null!;
    public COUNTRY usa = null!;
    public COUNTRY australia = null!;

    /// <summary>Head-to-heads and how many the prowler has won, the same of final rounds, the highest offer, the day on which it was unlocked.</summary>
    public Label[] statsitem_value = [];

    public record COUNTRY
    {
        public LocalisedText name = null!;
        public Picture flag = null!;
    }

    public void show_prowler_stats_popup(string prowler_id)
    {
        var content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id);
        var item = PROWLER_ITEM.of(content, prowler_content_so);
        show();
        UTILITIES.play_anim(page_animator, item.prowler_found ? PROWLER_ENTRY.FOUND_ANIM : PROWLER_ENTRY.MISSING_ANIM);
        set_prowler_basic_info(content, item);

        // For a missing prowler the remaining labels are not written, so they keep the text of
        // whichever prowler was shown before. Hiding them is left to the page's animation state.
        if (item.prowler_found)
            set_additional_prowler_info(item);
    }

    public void close_stats_popup() => ok_button_pressed();

    void set_prowler_basic_info(PROWLER_CONTENT content, PROWLER_ITEM item)
    {
        // Without a look the picture is set to null, so that of an earlier prowler does not
        // linger.
        prowler_image.Picture = item.look?.prowle_collection_big_sprite;
        prowler_name_text.Text = item.prowler_name;

        // Labels and subjects are paired by position and Zip stops at the shorter list: with three
        // labels and two subjects, the third label keeps its text. The subject's number is the
        // index into the displayed strings, so both must stay in the same order.
        foreach (var (label, subject) in categories_values.Zip(content.subjects))
            label.Text = QUESTIONS_STYLE.SUBJECT_DISPLAYED_STRINGS[(int)subject];

        var country = get_country(content);
        country_value.Text = country.name.Text;
        prowler_flag.Picture = country.flag;
    }

    void set_additional_prowler_info(PROWLER_ITEM item)
    {
        // The level has to be handed over before Text is read, as the next line takes the finished
        // text.
        level_format_ls.Arguments = [item.prowler_level];
        prowler_level.Text = level_format_ls.Text;
        prowler_power.Text = UTILITIES.get_string_with_thousand_separators(item.prowler_power);
        prowler_stars.show(item);
        prowler_bio_text.Text = item.look?.prowler_bio_ls.Text ?? "";

        // The averages belong to this prowler's present level, stars and red stars, so they have
        // to be asked for again at each showing.
        var offers = PROWLER_COLLECTION_MANAGER.get().get_average_offers(item.prowler_level, item.prowler_stars_current, item.prowler_red_stars_current);
        av_high_offer_value.Text = get_cash(offers.high);
        av_middle_offer_value.Text = get_cash(offers.middle);
        av_low_offer_value.Text = get_cash(offers.low);

        // The statistics are asked for with the player's local time, converted from the UTC clock.
        var now = BASE_UTILITIES.get_local_date_time(World.Clock.UtcNow.UtcDateTime);
        show_record(F2P_SAVE_MANAGER.get().user_data.get_prowler_game_stats(item.id, now));
    }

    void show_record(PROWLER_GAME_STATS stats)
    {
        // The order must match that of the labels in statsitem_value, since they are paired by
        // position alone. Negative appearance counts are shown as 0.
        string[] values =
        [
            UTILITIES.to_string(Math.Max(0, stats.appears_the_prowle)),
            get_win_rate(stats.wins_the_prowle, stats.appears_the_prowle),
            UTILITIES.to_string(Math.Max(0, stats.appears_the_final_prowle)),
            get_win_rate(stats.wins_the_final_prowle, stats.appears_the_final_prowle),
            get_cash(stats.highest_offer),
            stats.date_unlocked.ToString("d", CultureInfo.CurrentCulture),
        ];

        foreach (var (label, value) in statsitem_value.Zip(values))
            label.Text = value;
    }

    /// <summary>
    /// The cases are tried from the top, so content marked for both uk and usa counts as uk.
    /// Content with neither mark gets australia, which means that a further country needs its own
    /// case above the last.
    /// </summary>
    COUNTRY get_country(PROWLER_CONTENT content) => content switch
    {
        { uk: PROWLER_CONTENT.REGION_MARK } => uk,
        { usa: PROWLER_CONTENT.REGION_MARK } => usa,
        _ => australia,
    };

    /// <summary>
    /// Without appearances the rate is 0%, which also avoids the division by zero. The cast to
    /// float keeps the fraction: 2 wins in 3 give 66.67 and so 67%. MathF.Round takes halves to the
    /// even number, so 1 in 8, or 12.5, becomes 12%.
    /// </summary>
    static string get_win_rate(int wins, int appearances) =>
        (appearances > 0 ? Math.Max(0, (int)MathF.Round(wins / (float)appearances * 100)) : 0) + PERCENT_SYMBOL;

    static string get_cash(long amount) => KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(amount, CASH_SYMBOL);
}
