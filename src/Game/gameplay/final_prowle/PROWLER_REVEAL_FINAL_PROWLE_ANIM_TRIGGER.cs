using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public delegate void PROWLER_REVEAL_FINAL_PROWLE_ANIM_FLASH_TRIGGER_DELEGATE();

public delegate void PROWLER_REVEAL_FINAL_PROWLE_ANIM_END_TRIGGER_DELEGATE();

/// <summary>Lets the animation in which a prowler steps out of the dark say when it is seen.</summary>
public class PROWLER_REVEAL_FINAL_PROWLE_ANIM_TRIGGER : Component
{
    public static readonly SIGNAL<PROWLER_REVEAL_FINAL_PROWLE_ANIM_FLASH_TRIGGER_DELEGATE> prowler_reveal_anim_flash_trigger_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<PROWLER_REVEAL_FINAL_PROWLE_ANIM_END_TRIGGER_DELEGATE> prowler_reveal_anim_end_trigger_delegate = new() { may_go_unheard = true };

    /// <summary>On the chord of its music.</summary>
    [CalledByAnimation]
    public void prowler_reveal_flash() => prowler_reveal_anim_flash_trigger_delegate.raise?.Invoke();

    [CalledByAnimation]
    public void prowler_reveal_end() => prowler_reveal_anim_end_trigger_delegate.raise?.Invoke();
}
