namespace Kelvo.Game;

/// <remarks>How anybody who waits for the network asks for the popup.</remarks>
public partial class NO_CONNECTION_POPUP
{
    /// <summary>For an error that stays until somebody hides it.</summary>
    public const float NO_TIMEOUT = 0;
    public const float DEFAULT_WAIT_BEFORE_BUSY = 5;
    public const float DEFAULT_SHOW_ERROR_SECONDS = 5;
    public const float FOREVER = GLOBAL.MAX_FLOAT;

    public delegate void SHOW_OR_HIDE_DELEGATE(SHOW_TYPE show_type, float timeout);

    public enum SHOW_TYPE
    {
        HIDE,

        /// <summary>Shows it after so many seconds, unless it is hidden before.</summary>
        SHOW,
        CANCEL,

        /// <summary>Shows it at once, for so many seconds.</summary>
        ERROR,
    }

    /// <summary>At the very start the popup isn't there yet; who still waits asks again.</summary>
    public static readonly SIGNAL<SHOW_OR_HIDE_DELEGATE> show_or_hide_delegate = new() { may_go_unheard = true };
}
