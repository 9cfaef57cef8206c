namespace Kelvo.Game;

/// <remarks>When the opponent is too close, a push-back is offered over the ladder.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public SCENE_OBJECT<BUY_POWERUP_POPUP> buy_powerup_popup = new();

    /// <summary>Offers of one in this round.</summary>
    public int pushback_opertunities { get; private set; }

    /// <summary>Those that the player has taken, also the free ones.</summary>
    public int pushbacks_used { get; private set; }

    void inc_pushback_opertunities() => pushback_opertunities++;

    void inc_pushbacks_used() => pushbacks_used++;

    void show_buy_powerup_popup(Action powerup_bought_callback, Action powerup_refused_callback, string powerup_text, int num_pushbacks_bought)
    {
        if (INDIVIDUAL_PROWLE.playing_first_game)
        {
            buy_powerup_popup.obj.set_first_prowle();
            ladder.obj.set_first_prowle();
        }

        buy_powerup_popup.obj.show_offer_popup(
            powerup_bought_callback,
            powerup_refused_callback,
            powerup_text,
            POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK,
            num_pushbacks_bought,
            GLOBAL.INVALID_INT);
    }
}
