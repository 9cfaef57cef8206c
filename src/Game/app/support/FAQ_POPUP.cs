namespace Kelvo.Game;

/// <summary>Frequent questions, of which one at a time shows its answer.</summary>
public class FAQ_POPUP : F2P_POPUP
{
    public FAQ_ENTRY[] entries = [];

    /// <param name="faq_id">The name of an entry, which is open then.</param>
    public void show_popup(string? faq_id)
    {
        if (!is_popup_active)
            show();

        foreach (var entry in entries)
            entry.set_open(entry.Node.Name == faq_id, instantly: true);
    }

    public void entry_pressed(FAQ_ENTRY pressed)
    {
        foreach (var entry in entries)
            entry.set_open(entry == pressed && !entry.is_open);
    }

    /// <summary>The message lies over the questions, which are there again when it is closed.</summary>
    public void write_button_pressed() => HELPSHIFT_MANAGER.get().show_contact_form();
}
