namespace Kelvo.Game;

/// <summary>This game's sign-in manager.</summary>
public class KELVO_SIGNIN_MANAGER : F2P_SIGNIN_MANAGER
{
    public static void init() => init<KELVO_SIGNIN_MANAGER>();
}
