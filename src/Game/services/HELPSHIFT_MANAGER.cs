namespace Kelvo.Game;

/// <summary>The way to the support desk. There is none before the game has started up.</summary>
public abstract partial class HELPSHIFT_MANAGER
{
    static readonly SHARED<HELPSHIFT_MANAGER?> instance = new();

    public static bool is_valid => instance.value != null;

    /// <summary>Another account that a request is about; told with the next one.</summary>
    public static readonly SHARED<string> alt_account = new(() => "");

    public static HELPSHIFT_MANAGER get() => instance.value!;

    public static void set_instance(HELPSHIFT_MANAGER new_instance) => instance.value = new_instance;

    /// <summary>Opens one answer to a frequent question, or the list of all.</summary>
    public abstract void show_faq(string? faq_id = null);

    public abstract void show_contact_form();
}
