using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>What comes with a message, until it is claimed and afterwards.</summary>
public class MAIL_REWARD : Component
{
    public DESCRIBE describe = null!;
    public Animator claimed_animator = null!;
    public string claimed_anim_trigger = "Claimed";

    public void setup(ContentRef<CurrencyContent> currency, long amount)
    {
        // Mail says what it gives, whatever the player's stage.
        describe.set_custom_cash_scale_factor(1);
        describe.setup_with_ref(currency, amount: amount);
    }

    public void setup(ContentRef<ItemContent> item, long amount) => describe.setup_with_ref(item, amount: amount);

    public void show_as_claimed() => claimed_animator.SetTrigger(claimed_anim_trigger);
}
