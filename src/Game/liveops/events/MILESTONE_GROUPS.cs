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

    /// <summary>As many as there can be at a time.</summary>
    public List<MILESTONE_PAGE> milestone_pages = [];
    public TUTORIAL_POPUP tut61_milestones = null!;

    public static readonly SIGNAL<MILESTONE_GROUPS_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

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

        if (milestones.Count > 0 && TUTORIAL_DATA.can_show_tutorial(tut61_milestones.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut61_milestones, null, null, GLOBAL.INVALID_INT);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MILESTONE_MANAGER.milestone_manager_content_updated_delegate.listen(this, on_content_updated);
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
        foreach (var (page, view) in milestone_pages.Zip(milestones))
            page.init(view);

        var num_milestones = Math.Min(milestones.Count, milestone_pages.Count);
        UTILITIES.set_object_visible(ui_pages, num_milestones > 0);
        UTILITIES.set_object_visible(page_dots, num_milestones > 1);
        no_milestones_bg.SetActive(num_milestones == 0);

        page_dots.numPages = num_milestones;
        page_dots.UpdateInstances(forceUpdate: true);
        ui_pages.numPages = num_milestones + DUMMY_PAGES;
        ui_pages.SetScrollPos(ui_pages.RangeCheck(ui_pages.curPage));
    }

    void on_pages_scrolled(UIPages pages, float page_position) => page_dots.CurrentPos = Math.Clamp(page_position, 0, Math.Max(0, page_dots.numPages - 1));
}
