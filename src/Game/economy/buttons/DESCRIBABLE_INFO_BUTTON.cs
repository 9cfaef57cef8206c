namespace Kelvo.Game;

/// <summary>Explains the item or currency beside which it stands, and tells how much of it the player has.</summary>
public class DESCRIBABLE_INFO_BUTTON : BASE_BUTTON, ISETUP_WITH_DESCRIBABLE
{
    const string YOU_HAVE_STRING_ID = "DESCRIBABLE_INFO_YOU_OWN";

    /// <summary>One of these where a scene says what is explained; otherwise code does.</summary>
    public ContentRef<CurrencyContent> currency_ref;
    public ContentRef<ItemContent> item_ref;

    /// <summary>The popup lies in the scene.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    /// <summary>The picture that this button holds ready.</summary>
    string? cached;

    /// <summary>Without it the button does nothing.</summary>
    public IDESCRIBABLE_CONTENT? describable_content { get; private set; }

    public bool ignore_button_presses { get; set; }

    public void setup(IDESCRIBABLE_CONTENT? content)
    {
        describable_content = content;
        cache();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Click.Listen(this, on_clicked);
        cache();
    }

    protected override void OnStarted()
    {
        base.OnStarted();

        if (BACKEND_MANAGER.is_valid && (currency_ref.IsEmpty ? item_ref.Id : currency_ref.Id) is { Length: > 0 } id)
            World.MainThread.Forget(fetch_content(id));
    }

    protected override void OnDisabled()
    {
        un_cache();
        base.OnDisabled();
    }

    async Task fetch_content(string id) => setup(await BACKEND.api.Content.Get(id) as IDESCRIBABLE_CONTENT);

    void cache()
    {
        un_cache();

        if (!IsActiveAndEnabled || describable_content is not { } content)
            return;

        cached = content.get_default_visual();
        ADDRESSABLE_CACHE.cache(cached, content.content_object!.Id);
    }

    void un_cache()
    {
        ADDRESSABLE_CACHE.un_cache(cached);
        cached = null;
    }

    void on_clicked()
    {
        if (!ignore_button_presses && describable_content is { } content)
            World.MainThread.Forget(show_info(content));
    }

    async Task show_info(IDESCRIBABLE_CONTENT content)
    {
        var template = await ADDRESSABLE_CACHE.wait_for_load(cached);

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

        var owned = get_owned_amount(content.content_object!.Id, content is DESCRIBABLE_ITEM_CONTENT);
        return F2P_UTILITIES.get_localized_string(YOU_HAVE_STRING_ID, [BASE_UTILITIES.get_string_with_thousand_separators(owned)]);
    }

    // The season of the pass keeps its own account.
    static long get_owned_amount(string id, bool is_item)
    {
        var season = BATTLE_PASS_MANAGER.inited && BATTLE_PASS_MANAGER.get().battle_pass_active ? BATTLE_PASS_MANAGER.get() : null;

        return id switch
        {
            BATTLE_PASS_MANAGER.PREMIUM_PASS_ID => season is { has_premium_pass: true } ? 1 : 0,
            CURRENCIES.BATTLE_PASS_TOKEN_ID => season?.get_total_token_count() ?? 0,
            _ => is_item ? BACKEND_MANAGER.get().get_item_count(id) : BACKEND_MANAGER.get().get_currency_amount(id),
        };
    }
}
