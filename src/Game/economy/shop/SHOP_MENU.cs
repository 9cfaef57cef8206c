using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// What gold, cash and coins can buy, on one page for each store or part of it. Whoever leads the player here may say which
/// section is meant.
/// </summary>
public partial class SHOP_MENU : MENU_SCREEN_WITH_MENU_BARS
{
    const string CHOSEN_ANIM = "Active";
    const string OTHER_ANIM = "Inactive";

    public SHOP_TAB[] tabs = [];

    /// <summary>One for each tab, in their order.</summary>
    public Animator[] tab_buttons = [];

    /// <summary>Tells whoever has come for pieces what the mark on some cases means.</summary>
    public DESCRIBE wanted_pieces = null!;

    static readonly SHARED<SHOP_MENU?> currently_open = new();
    static readonly SHARED<ContentRef<SHOP_SECTION_CONTENT>> start_section = new();
    static readonly SHARED<bool> scroll_to_first_item_with_breadcrumb_when_shown = new();

    /// <summary>Whoever comes back from a case finds the page that they have left.</summary>
    bool was_left_for_case;

    /// <summary>Whether the player has the page with this section before them.</summary>
    public static bool is_showing(ContentRef<SHOP_SECTION_CONTENT> section) =>
        currently_open.value is { } shop && Array.Exists(shop.tabs, tab => tab.Node.IsActive && tab.sections.Contains(section));

    /// <summary>The shop shows this section, or begins with it when it is opened next.</summary>
    public static void set_start_section(ContentRef<SHOP_SECTION_CONTENT> section)
    {
        start_section.value = section;
        currently_open.value?.scroll_to_section();
    }

    /// <summary>The same for the first thing that can be had for coins.</summary>
    public static void set_scroll_to_first_item_with_breadcrumb_when_shown()
    {
        scroll_to_first_item_with_breadcrumb_when_shown.value = true;
        currently_open.value?.scroll_to_section();
    }

    public void tab_button_pressed(int index)
    {
        if (tabs[index].Node.ActiveSelf)
        {
            tabs[index].on_active_tab_button_pressed();
            return;
        }

        tabs[index].on_inactive_tab_button_pressed();
        show_tab(tabs[index]);
    }

    [Cheat("Re-enable adverts")]
    public void reenable_adverts()
    {
        F2P_SAVE_MANAGER.get().user_data.disable_adverts = false;
        STORE_MANAGER.force_refresh_all_stores();
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // A scene that is looked at by itself has nothing to sell.
        if (!STAGE_DATA.inited())
            return;

        prowler_xp.setup(0, CURRENCIES.PROWLER_XP_ID);

        foreach (var tab in tabs)
        {
            tab.bought = show_purchase;
            tab.Init();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        currently_open.value = this;
        scroll_to_section();

        var prowler = SHOP_TILE_CASE.wanted_prowler.value;
        UTILITIES.set_object_visible(wanted_pieces, prowler != null);

        if (prowler != null)
            wanted_pieces.setup_with_ref(new ContentRef<CurrencyContent>(prowler.prowler_pieces.Id));
    }

    protected override void OnDisabled()
    {
        hide_lessons();
        was_left_for_case = MENUS_SCENE.current_state == MENUS_SCENE.STATE.LOOTBOX_OPEN;
        currently_open.value = null;

        if (!was_left_for_case)
            SHOP_TILE_CASE.wanted_prowler.value = null;

        base.OnDisabled();
    }

    void scroll_to_section()
    {
        foreach (var tab in tabs)
            tab.set_scroll_to_first_breadcrumb_when_shown_state(false);

        var chosen = Array.Find(tabs, tab => tab.scroll_to_section(start_section.value));

        if (chosen == null && scroll_to_first_item_with_breadcrumb_when_shown.value)
        {
            chosen = Array.Find(tabs, tab => tab.get_breadcrumb_count() > 0);
            chosen?.set_scroll_to_first_breadcrumb_when_shown_state(true);
        }

        if (was_left_for_case)
            chosen ??= Array.Find(tabs, tab => tab.Node.ActiveSelf);

        show_tab(chosen ?? tabs[0]);
        was_left_for_case = false;
        start_section.value = default;
        scroll_to_first_item_with_breadcrumb_when_shown.value = false;
    }

    void show_tab(SHOP_TAB chosen)
    {
        foreach (var (tab, button) in tabs.Zip(tab_buttons))
        {
            UTILITIES.set_object_visible(tab, tab == chosen);
            UTILITIES.play_anim(button, tab == chosen ? CHOSEN_ANIM : OTHER_ANIM);
        }
    }
}
