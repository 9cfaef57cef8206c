namespace Kelvo.Game;

/// <summary>Frequent questions, of which one at a time shows its answer.</summary>
public class FAQ_POPUP : F2P_POPUP
{
    public FAQ_ENTRY[] entries = [];

    /// <summary>As high as the questions with their answers.</summary>
    public Node panel = null!;
    public DYNAMIC_LAYOUT_GROUP column = null!;

    /// <summary>What the panel is higher than they are.</summary>
    public float height_of_frame;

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

    public void write_button_pressed()
    {
        hide();
        HELPSHIFT_MANAGER.get().show_contact_form();
    }

    protected override void OnLateStep()
    {
        column.apply_layout();
        panel.Placement.Height = height_of_frame + column.Placement.Height;
    }
}
