using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A prowler praises something that no shop has. Whoever listens to the end has earned what it was shown for.</summary>
public class ADVERT : F2P_POPUP
{
    const string END_ANIM = "End";
    const float SECONDS_TO_LEAVE = 3;

    public PRODUCT[] products = [];
    public HOST_FACE presenter = null!;
    public Image picture = null!;
    public Label name_label = null!;
    public Label slogan_label = null!;

    /// <summary>Empties until there is a way on.</summary>
    public Image ring = null!;
    public Label seconds_label = null!;
    public float seconds = 5;

    /// <summary>Then it closes by itself.</summary>
    public float seconds_to_close = 20;

    /// <summary>Says that the reward comes at the end, and what happens to who doesn't wait for it.</summary>
    public Label wait_label = null!;
    public LocalisedText wait_ls = null!;
    public LocalisedText leave_ls = null!;

    AD_HANDLER? handler;
    float seconds_left;
    float close_timer;
    float leave_timer;

    public class PRODUCT
    {
        /// <summary>Praises it, if the player has this prowler.</summary>
        public Picture presenter = null!;
        public Picture picture = null!;
        public LocalisedText name_ls = null!;
        public LocalisedText slogan_ls = null!;
    }

    public void play(AD_HANDLER asked_by)
    {
        handler = asked_by;
        show_product(ARRAY.get_random_item(products));
        seconds_left = seconds;
        show();
    }

    public void close_button_pressed() => hide();

    /// <summary>Nobody loses the reward by one press.</summary>
    public void back_key_pressed()
    {
        if (seconds_left <= 0 || leave_timer > 0)
        {
            hide();
            return;
        }

        leave_timer = SECONDS_TO_LEAVE;
        wait_label.Text = $"{leave_ls}";
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        Node.Root.Destroy();
    }

    protected override void OnStep()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (handler == null)
            return;

        if (UTILITIES.timer_done(ref close_timer))
            hide();

        if (UTILITIES.timer_done(ref seconds_left))
            end();

        if (UTILITIES.timer_done(ref leave_timer))
            wait_label.Text = $"{wait_ls}";

        ring.FillAmount = seconds_left / seconds;
        seconds_label.Text = UTILITIES.to_string((int)MathF.Ceiling(seconds_left));
    }

    // Also when the scene around it has gone.
    protected override void OnDestroyed() => handler?.ad_closed();

    void show_product(PRODUCT product)
    {
        presenter.invite(product.presenter);
        picture.Picture = product.picture;
        name_label.Text = $"{product.name_ls}";
        slogan_label.Text = $"{product.slogan_ls}";
    }

    void end()
    {
        // Who has left already gets nothing for it.
        if (UTILITIES.is_anim_playing(animator, HIDE_ANIM_NAME))
            return;

        handler!.ad_can_reward();
        close_timer = seconds_to_close;
        UTILITIES.play_anim(animator, END_ANIM);
    }
}
