namespace Kelvo.Game;

/// <summary>Lies above whatever scene there is.</summary>
public class SUPPORT_DESK : Component
{
    public FAQ_POPUP faq = null!;
    public SUPPORT_MESSAGE_POPUP message = null!;
}
