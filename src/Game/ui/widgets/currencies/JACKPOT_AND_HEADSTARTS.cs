using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the next final round is about: the jackpot, and the head starts with which the player begins it.</summary>
public class JACKPOT_AND_HEADSTARTS : Component
{
    public Label jackpot_label = null!;

    /// <summary>One for each head start that can be won.</summary>
    public Animator[] headstarts_animators = [];
    public string headstart_off_anim = "Off";
    public string headstart_on_anim = "On";
    public string headstart_appear_anim = "Appear";

    /// <summary>The markers wait for whoever shows what was won.</summary>
    public bool start_with_headstarts_overriden;

    public ContentRef<CurrencyContent> headstarts_ref = new(CURRENCIES.HEADSTARTS_ID);
    public ContentRef<CurrencyContent> jackpot_ref = new(CURRENCIES.JACKPOT_ID);

    readonly FOLLOWING_AMOUNT headstarts = new();
    readonly FOLLOWING_AMOUNT jackpot = new();
    long drawn_headstarts = GLOBAL.INVALID_LONG;
    bool dont_update_headstarts;
    bool dont_update_jackpot;

    public int max_displayable_headstarts => headstarts_animators.Length;

    /// <summary>For a screen with head starts of its own: this sign alone shows them until <see cref="allow_headstarts_auto_update"/>.</summary>
    public void override_headstarts_auto_update(long value_to_display)
    {
        dont_update_headstarts = true;
        headstarts.stay_at(value_to_display);
        show_headstarts();
    }

    public void allow_headstarts_auto_update()
    {
        dont_update_headstarts = false;
        follow_wallet();
    }

    /// <summary>For a screen with a jackpot of its own: this sign alone shows it until <see cref="allow_jackpot_auto_update"/>.</summary>
    public void override_jackpot_auto_update(long value_to_display)
    {
        dont_update_jackpot = true;
        jackpot.stay_at(value_to_display);
        show_jackpot();
    }

    public void allow_jackpot_auto_update()
    {
        dont_update_jackpot = false;
        follow_wallet();
    }

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        headstarts.forget();
        jackpot.forget();
        drawn_headstarts = GLOBAL.INVALID_LONG;
        dont_update_headstarts = start_with_headstarts_overriden;
        WALLET.changed.listen(this, follow_wallet);
        update();
    }

    protected override void OnStep() => update();

    void follow_wallet()
    {
        if (!dont_update_headstarts)
            headstarts.set_target(headstarts_ref.Id);

        if (!dont_update_jackpot)
            jackpot.set_target(jackpot_ref.Id);
    }

    void update()
    {
        if (!dont_update_headstarts && headstarts.follow(World.Clock.FrameSeconds))
            show_headstarts();

        if (!dont_update_jackpot && jackpot.follow(World.Clock.FrameSeconds))
            show_jackpot();
    }

    void show_jackpot() => jackpot_label.Text = FOLLOWING_AMOUNT.get_number_text(jackpot.shown_amount);

    // One that was just won pops up; those that are there already when the screen comes don't.
    void show_headstarts()
    {
        var amount = headstarts.shown_amount;
        var has_grown = drawn_headstarts != GLOBAL.INVALID_LONG && amount >= drawn_headstarts;
        drawn_headstarts = amount;

        for (var i = 0; i < headstarts_animators.Length; i++)
            UTILITIES.play_anim(headstarts_animators[i], i >= amount ? headstart_off_anim
                : i == amount - 1 && has_grown ? headstart_appear_anim
                : headstart_on_anim);
    }
}
