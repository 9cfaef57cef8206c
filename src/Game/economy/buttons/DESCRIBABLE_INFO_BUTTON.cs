namespace Kelvo.Game;

/// <summary>Explains the item or currency beside which it stands, and tells how much of it the player has.</summary>
public class DESCRIBABLE_INFO_BUTTON : BASE_BUTTON
{
    const string YOU_HAVE_STRING_ID = "DESCRIBABLE_INFO_YOU_OWN";

    /// <summary>What is shown; without it the button does nothing.</summary>
    public DESCRIBE? describe;

    /// <summary>The popup lies in the scene.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Click.Listen(this, on_clicked);
    }

    void on_clicked()
    {
        if (describe?.describable_content is IDESCRIBABLE_CONTENT content)
            World.MainThread.Forget(show_info(content));
    }

    async Task show_info(IDESCRIBABLE_CONTENT content)
    {
        var visual = content.get_default_visual();
        var template = await ADDRESSABLE_CACHE.wait_for_load(visual);

        show_or_hide_popup.raise?.Invoke(new DESCRIBABLE_INFO_POPUP.DESCRIBABLE_INFO_POPUP_PARAMS
        {
            title = F2P_UTILITIES.get_localized_string(content.get_default_name_text_id()),
            sub_title = get_owned_text(content),
            body = F2P_UTILITIES.get_localized_string(content.get_description_text_id()),
            title_graphic_prefab = template,
            describable_content = content,
            has_x_button = true,
        });
    }

    // What has words in place of an amount can't be counted.
    static string get_owned_text(IDESCRIBABLE_CONTENT content)
    {
        if (content is DESCRIBABLE_ITEM_CONTENT { amount_override_text_id: not "" })
            return "";

        var id = content.content_object!.Id;
        var owned = content is DESCRIBABLE_ITEM_CONTENT ? BACKEND_MANAGER.get().get_item_count(id) : BACKEND_MANAGER.get().get_currency_amount(id);
        return F2P_UTILITIES.get_localized_string(YOU_HAVE_STRING_ID, [BASE_UTILITIES.get_string_with_thousand_separators(owned)]);
    }
}
