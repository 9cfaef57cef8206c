using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The two answers, and the seconds in which one can be given.</remarks>
public partial class BUY_POWERUP_POPUP
{
    const string CALM_ANIM = "Calm";
    const string RESTLESS_ANIM = "Restless";
    const int NUM_LAST_SECONDS = 3;

    const string WAY_ON_ANIM = "Gold";
    const string OTHER_WAY_ANIM = "Blue";

    /// <summary>It comes over the answers, and whoever presses one of them doesn't want to buy.</summary>
    const float SECONDS_TO_LOOK = 1;

    public BASE_BUTTON ok_button = null!;
    public Label buy_button_label = null!;

    /// <summary>Gone where there is nothing to pay.</summary>
    public Node price_object = null!;
    public Label price_label = null!;
    public Image price_image = null!;
    public Picture gold_picture = null!;

    /// <summary>Lies over the price of a present.</summary>
    public Node buy_button_strikethrough = null!;

    /// <summary>How many tokens the player has, unless none is asked for.</summary>
    public INDICATOR owned_indicator = null!;

    public BASE_BUTTON cancel_button = null!;
    public Label no_button_label = null!;
    public Animator no_button_animator = null!;

    public LocalisedText use_owned_powerup = null!;
    public LocalisedText no_button_localized_string = null!;
    public LADDER_SO ladder_so = null!;

    float popup_time_left;
    float time_left_to_look;

    /// <summary>A present can't be refused, and nobody has to hurry.</summary>
    bool can_refuse => !offer.is_present;

    bool is_too_dear => offer.is_paid_with_gold && KELVO_SAVE_MANAGER.get().player_gold < offer.gold_cost;

    bool can_answer => is_popup_active && ok_button.Enabled && !UTILITIES.is_anim_playing(animator, HIDE_ANIM_NAME);

    /// <summary>Refuses, where that can be done.</summary>
    public void back_key_pressed()
    {
        if (can_answer && can_refuse)
            cancel_button_pressed();
    }

    protected override void OnStep()
    {
        if (UTILITIES.timer_done(ref time_left_to_look))
        {
            ok_button.Enabled = true;
            lead_keys();
        }

        if (!can_answer || !can_refuse)
            return;

        var is_over = UTILITIES.timer_done(ref popup_time_left);
        show_time_left();

        if (is_over)
            cancel_button_pressed();
    }

    void show_buttons(POWERUP_INFO info)
    {
        buy_button_label.Text = offer.is_paid_with_token ? use_owned_powerup.Text : info.buy.Text;
        price_image.Picture = offer.is_paid_with_token ? info.token_picture : gold_picture;
        price_object.SetActive(offer.shown_price > 0);
        price_label.Text = UTILITIES.to_string(offer.shown_price);
        buy_button_strikethrough.SetActive(offer.is_present);
        owned_indicator.setup(offer.is_present ? 0 : (int)offer.num_owned);
        cancel_button.Node.SetActive(can_refuse);
        popup_time_left = ladder_so.seconds_delay_before_reject_pushback;
        show_time_left();
        show_way_on();
    }

    // Who lacks the gold isn't tempted by it.
    void show_way_on()
    {
        UTILITIES.play_anim(ok_button.Node.Get<Animator>()!, is_too_dear ? OTHER_WAY_ANIM : WAY_ON_ANIM);
        UTILITIES.play_anim(cancel_button.Node.Get<Animator>()!, is_too_dear ? WAY_ON_ANIM : OTHER_WAY_ANIM);
    }

    // Gold is never spent by Enter alone: the player has to go to that button first.
    void lead_keys()
    {
        ok_button.IsFirst = true;
        ok_button.IsMain = !offer.is_paid_with_gold;
        cancel_button.IsMain = is_too_dear;
        World.Input.Focus.MoveTo(ok_button.IsMain ? ok_button.Node : null);
    }

    void show_time_left()
    {
        var seconds = (int)Math.Round(popup_time_left);
        no_button_label.Text = $"{no_button_localized_string.Text} ({seconds})";
        var anim = seconds <= NUM_LAST_SECONDS ? RESTLESS_ANIM : CALM_ANIM;

        if (!no_button_animator.IsIn(anim))
            UTILITIES.play_anim(no_button_animator, anim);
    }

    void wait_until_seen()
    {
        ok_button.Enabled = false;
        time_left_to_look = SECONDS_TO_LOOK;
    }

    void allow_answers(bool are_allowed)
    {
        ok_button.Enabled = cancel_button.Enabled = are_allowed;
        time_left_to_look = 0;
    }
}
