namespace Kelvo.Game;

/// <summary>The way to the support desk. There is none before the game has started up.</summary>
public abstract class HELPSHIFT_MANAGER
{
    static HELPSHIFT_MANAGER? instance;

    public static bool is_valid => instance != null;

    /// <summary>Another account that a request is about; told with the next one.</summary>
    public static string alt_account { get; set; } = "";

    public static HELPSHIFT_MANAGER get() => instance!;

    public static void set_instance(HELPSHIFT_MANAGER new_instance) => instance = new_instance;

    /// <summary>Opens one answer to a frequent question, or the list of all.</summary>
    public abstract void show_faq(string? faq_id = null);

    public abstract void show_contact_form();
}
