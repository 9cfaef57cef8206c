using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Offers a second chance in the middle of a round: to push the prowler back, or to begin the final round a step ahead. It
/// costs gold or a token, and who doesn't answer in time has refused. The round hears one answer.
/// </summary>
public partial class BUY_POWERUP_POPUP : F2P_POPUP
{
    const string PROWLERS_IMAGES_PATH = "Prowlers/";

    public List<POWERUP_INFO> powerup_infos = [];
    public Label title_label = null!;
    public Label body_label = null!;

    /// <summary>Has a state for each kind of power-up, with its picture.</summary>
    public Animator panel_animator = null!;

    /// <summary>The prowler looks over the panel's edge.</summary>
    public Image prowler_image = null!;

    /// <summary>Lies on the shape of a prowler that nobody can name yet.</summary>
    public Node unknown_mark = null!;

    public Node top_bar = null!;

    /// <summary>To be shown to somebody who has never spent gold.</summary>
    public Canvas top_bar_gold_tutorial_canvas = null!;

    /// <summary>Can be pressed while the price is explained.</summary>
    public Canvas buy_button_tutorial_canvas = null!;

    /// <summary>Only at the head start: what the final round is about.</summary>
    public JACKPOT_AND_HEADSTARTS jackpot_and_headstarts = null!;

    public Node remaining_pushbacks_text_object = null!;
    public Label remaining_pushbacks_text = null!;

    /// <summary>In the final round, which doesn't know after a restart how many there were: how many there can be at all.</summary>
    public Node most_pushbacks_object = null!;
    public Label most_pushbacks_text = null!;
    public LocalisedText most_pushbacks_format = null!;

    public LocalisedText buy_powerup_first_prowle_title_pushback = null!;

    public LocalisedText first_game_pushback_text_localized_string = null!;
    public LocalisedText first_final_headstart_text_localized_string = null!;

    /// <summary>In the final round, for those who wonder why they have to pay.</summary>
    public LocalisedText other_pushbacks_text = null!;

    static readonly SHARED<POWERUP_COST_CONTENT?> powerup_costs = new();

    POWERUP_OFFER offer = null!;
    Action powerup_bought_callback = () => { };
    Action powerup_refused_callback = () => { };
    bool first_prowle;
    bool first_final_prowle;

    /// <summary>How one kind of power-up is offered.</summary>
    public class POWERUP_INFO
    {
        public STABLE_ENUM<POWERUP_TYPE> type;

        /// <summary>For a push-back while the prowler has no step to lose.</summary>
        public bool is_step_ahead;
        public LocalisedText title_buy = null!;

        /// <summary>To somebody who has a token for it.</summary>
        public LocalisedText title_owned = null!;
        public LocalisedText buy = null!;

        public LocalisedText body_owned = null!;

        /// <summary>One of it pays for one power-up. There are no tokens for head starts.</summary>
        public ContentRef<CurrencyContent> currency_ref;
        public Picture? token_picture;
    }

    /// <summary>With the prices come the limits.</summary>
    public static void init_costs_content(POWERUP_COST_CONTENT content)
    {
        powerup_costs.value = content;
        var round = GAMEPLAY_DATA.get();
        round.set_max_pushbacks(content.individual_prowle_max_pushbacks, GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE);
        round.set_max_pushbacks(content.final_prowle_max_pushbacks, GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE);
        round.cash_builder_max_daily_purchases = content.cash_builder_max_daily_purchases;
        round.final_prowle_max_daily_purchases = content.final_prowle_max_daily_purchases;
    }

    /// <summary>The next offer is the first of a player's first head-to-head: it is a present.</summary>
    public void set_first_prowle() => first_prowle = true;

    /// <summary>In a player's first final round the head start is a present.</summary>
    public void set_first_final_prowle(bool is_first) => first_final_prowle = is_first;

    /// <param name="new_prowler_text">What the prowler says to it.</param>
    /// <param name="parameter1">Of a head-to-head: how many push-backs were bought in it.</param>
    /// <param name="is_step_ahead">A push-back that gives the player a step, since the prowler has none to lose.</param>
    public void show_offer_popup(
        Action new_powerup_bought_callback,
        Action new_powerup_refused_callback,
        string new_prowler_text,
        POWERUP_TYPE powerup_type,
        int parameter1,
        int parameter2,
        bool is_step_ahead = false)
    {
        (powerup_bought_callback, powerup_refused_callback) = (new_powerup_bought_callback, new_powerup_refused_callback);
        var info = powerup_infos.Find(each => each.type == powerup_type && each.is_step_ahead == is_step_ahead)!;
        offer = POWERUP_OFFER.make(info, powerup_costs.value!, is_present(powerup_type), parameter1, parameter2);

        title_label.Text = get_title(info);
        body_label.Text = get_body(info, new_prowler_text);
        show_surroundings();
        show_buttons(info);
        show();
        allow_answers(true);
        lead_keys();

        if (!offer.is_present)
            wait_until_seen();
    }

    bool is_present(POWERUP_TYPE type) => type switch
    {
        POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => first_prowle,
        POWERUP_TYPE.FINAL_PROWLE_HEADSTART => first_final_prowle,
        _ => false,
    };

    string get_title(POWERUP_INFO info) => offer switch
    {
        { is_present: true, type: POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK } => get_next_line(buy_powerup_first_prowle_title_pushback),
        { is_paid_with_token: true } => info.title_owned.Text,
        _ => info.title_buy.Text,
    };

    string get_body(POWERUP_INFO info, string prowler_text) => offer switch
    {
        { is_present: true, type: POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK } => get_next_line(first_game_pushback_text_localized_string),
        { is_present: true } => first_final_headstart_text_localized_string.Text,
        { is_paid_with_token: true } => info.body_owned.Text,
        { type: POWERUP_TYPE.FINAL_PROWLE_PUSHBACK } when BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID) > 0 =>
            $"{prowler_text}\n{other_pushbacks_text.Text}",
        _ => prowler_text,
    };

    // Who is given one push-back after the other hears the joke go on.
    static string get_next_line(LocalisedText text)
    {
        var lines = text.Text.Split(GLOBAL.NEW_LINE_CHARACTER);
        return lines[Math.Min(GAMEPLAY_DATA.get().pushback_token_used, lines.Length - 1)];
    }

    void show_surroundings()
    {
        var round = GAMEPLAY_DATA.get();
        var is_in_head_to_head = offer.type == POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK;
        UTILITIES.play_anim(panel_animator, offer.type.ToString());
        top_bar.SetActive(!offer.is_present || !is_in_head_to_head);
        jackpot_and_headstarts.Node.SetActive(offer.type == POWERUP_TYPE.FINAL_PROWLE_HEADSTART);
        remaining_pushbacks_text_object.SetActive(is_in_head_to_head && !offer.is_present);
        remaining_pushbacks_text.Text = UTILITIES.to_string(round.individual_prowle_current_max_pushbacks);
        most_pushbacks_object.SetActive(offer.type == POWERUP_TYPE.FINAL_PROWLE_PUSHBACK);
        most_pushbacks_text.Text = string.Format(most_pushbacks_format.Text, round.final_prowle_max_pushbacks);

        var name = PROWLER_CONTENT_MANAGER.get().get_prowler_content(round.current_prowler_id).image_prefix;
        prowler_image.Picture = World.Pictures.Find($"{PROWLERS_IMAGES_PATH}{name}/{name}_{EXPRESSION_FADER.EXPRESSION_TYPE.HAPPY}");

        // Before the prowler's turn nobody knows who it will be, unless there is only one.
        var is_unknown = offer.type == POWERUP_TYPE.FINAL_PROWLE_HEADSTART && !PROWLER_COLLECTION_MANAGER.get().has_only_one;
        prowler_image.Silhouette = is_unknown ? EXPRESSION_FADER.INK : default;
        unknown_mark.SetActive(is_unknown);
    }
}
