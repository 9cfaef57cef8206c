namespace Kelvo.Game;

/// <summary>
/// The game's own support desk. It answers the frequent questions and composes a message with all that helps to help; the
/// player sends it, not the game.
/// </summary>
public class KELVO_HELPSHIFT_MANAGER : HELPSHIFT_MANAGER
{
    SUPPORT_DESK? desk;

    /// <summary>Where messages go. Empty as long as nobody reads them: then the player can only copy them.</summary>
    public static readonly SHARED<string> support_address = new(() => "");

    public static void init()
    {
        if (is_valid)
            return;

        set_instance(new KELVO_HELPSHIFT_MANAGER());
        UTILITIES.contact_link_opened.add(() => get().show_contact_form());
        ENGINE.world.Log.Written += (level, line) =>
        {
            if (level == LogLevel.Error)
                log_error(line);
        };
    }

    public override void show_faq(string? faq_id = null) => get_desk().faq.show_popup(faq_id);

    public override void show_contact_form() => get_desk().message.show_popup();

    /// <summary>What tells whose game a message is about. Another account is told once.</summary>
    public static Dictionary<string, string> get_custom_issue_fields()
    {
        var fields = new Dictionary<string, string>
        {
            ["user_id"] = BACKEND_MANAGER.is_valid ? BACKEND_MANAGER.get().get_user_id_string() : "",
            ["device_id"] = UTILITIES.get_device_id(),
        };

        if (alt_account.value != "")
            fields["alt_account"] = alt_account.value;

        if (errors.Count > 0)
            fields["errors"] = string.Join('\n', errors);

        alt_account.value = "";
        return fields;
    }

    /// <summary>Made when it is first needed, and kept: it is there in every scene.</summary>
    SUPPORT_DESK get_desk()
    {
        if (GLOBAL.PTR_IS_VALID(desk))
            return desk;

        var node = ENGINE.world.Files.Create("SupportDesk");
        UTILITIES.set_dont_destroy_on_load(node);
        return desk = node.Get<SUPPORT_DESK>()!;
    }
}
