/*
 * Lays the milestones out as cards in a carousel with page dots. init_pages draws what is known,
 * then asks for the latest events; forced content updates while the screen is enabled come back to
 * update_pages. There put_page makes sure that each place has a card of the right prefab, and the
 * card's init fills it. The carousel stays locked from init_pages until enable_all_interaction.
 */
namespace Kelvo.Game;

public delegate void MILESTONE_GROUPS_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>The milestones side by side: how far the player is in each of them.</summary>
public class MILESTONE_GROUPS : MENU_SCREEN_WITH_MENU_BARS
{
    /// <summary>The carousel begins with two objects that are never seen.</summary>
    const int DUMMY_PAGES = 2;

    public Node no_milestones_bg = null!;
    public UIPages ui_pages = null!;
    public UIPageDots page_dots = null!;

    public TUTORIAL_POPUP tut61_milestones = null!;

    public static readonly SIGNAL<MILESTONE_GROUPS_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>What each card was made of.</summary>
    readonly Dictionary<int, MILESTONE_PAGE> page_prefabs = [];

    /// <summary>One card for each milestone.</summary>
    public List<MILESTONE_PAGE> milestone_pages => [.. ui_pages.pages.Select(page => page.Get<MILESTONE_PAGE>()).OfType<MILESTONE_PAGE>()];

    static List<EVENT_VIEW> milestones => MILESTONE_MANAGER.get().qualified_milestone_content;

    /// <summary>Each time that the menus lead here.</summary>
    public void init_pages()
    {
        ui_pages.interactable = false;
        update_pages();
        World.MainThread.Forget(MILESTONE_MANAGER.get().force_get_latest_milestone_events_async());
    }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        ui_pages.interactable = true;

        // Offered only once the screen can be used and has a card to explain.
        if (milestones.Count > 0 && TUTORIAL_DATA.can_show_tutorial(tut61_milestones.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut61_milestones, null, null, GLOBAL.INVALID_INT);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MILESTONE_MANAGER.milestone_manager_content_updated_delegate.listen(this, on_content_updated);
        // A plain event keeps its handlers, so OnDisabled has to take this one off, or it would be
        // called twice after the next enable.
        ui_pages.onSetScrollPos += on_pages_scrolled;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ui_pages.onSetScrollPos -= on_pages_scrolled;
    }

    // News without a calendar say nothing of what the cards show.
    void on_content_updated(bool forced_update)
    {
        if (forced_update)
            update_pages();
    }

    void update_pages()
    {
        // Kept here and put back at the end through RangeCheck, as there may be fewer cards by
        // then.
        var position = ui_pages.curPage;
        ui_pages.SetScrollPos(0);

        for (var i = 0; i < milestones.Count; i++)
        {
            put_page(i, MILESTONE_MANAGER.get_look(milestones[i], row => row.page_prefab));
            // Milestone 0 sits in pages[2], after the two dummies.
            ui_pages.pages[i + DUMMY_PAGES].Get<MILESTONE_PAGE>()!.init(milestones[i]);
        }

        var num_milestones = milestones.Count;
        UTILITIES.set_object_visible(ui_pages, num_milestones > 0);
        UTILITIES.set_object_visible(page_dots, num_milestones > 1);
        no_milestones_bg.SetActive(num_milestones == 0);

        page_dots.numPages = num_milestones;
        page_dots.UpdateInstances(forceUpdate: true);
        // With 3 milestones this is 5. Cards beyond that stay in pages and in page_prefabs, ready
        // for when the number grows again.
        ui_pages.numPages = num_milestones + DUMMY_PAGES;
        ui_pages.SetScrollPos(ui_pages.RangeCheck(position));
    }

    /// <summary>A card takes the place of whatever stood there. After the last place the row goes on in the same steps.</summary>
    void put_page(int index, MILESTONE_PAGE prefab)
    {
        // The same prefab means that the card can stay; update_pages fills it again through its
        // init.
        if (page_prefabs.GetValueOrDefault(index) == prefab)
            return;

        page_prefabs[index] = prefab;
        var (pages, slot) = (ui_pages.pages, index + DUMMY_PAGES);
        var card = UTILITIES.create_instance(prefab, ui_pages.Node).Node;
        var last = pages[^1].Placement;

        // With the last two at 200 and 300 the new card goes to 400. Places are filled in rising
        // order, so a new one lies just past the end.
        if (slot == pages.Count)
        {
            (card.Placement.LocalPosition, card.Placement.Scale) = (2 * last.LocalPosition - pages[^2].Placement.LocalPosition, last.Scale);
            pages.Add(card);
            return;
        }

        (card.Placement.LocalPosition, card.Placement.Scale) = (pages[slot].Placement.LocalPosition, pages[slot].Placement.Scale);
        // Its place and scale had to be copied before it goes.
        pages[slot].Destroy();
        pages[slot] = card;
    }

    /// <summary>
    /// Three dots allow 0 to 2. The inner Max keeps the upper end from being -1 with no dots, where
    /// Clamp would throw.
    /// </summary>
    void on_pages_scrolled(UIPages pages, float page_position) => page_dots.CurrentPos = Math.Clamp(page_position, 0, Math.Max(0, page_dots.numPages - 1));
}
