using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>
/// The objects of the carousel are two that are never seen, one for each stage, and one about the stage that comes next. The
/// scene has those in the middle and on its right; what else the service has open is made here.
/// </remarks>
public partial class STAGE_SELECTION
{
    public List<STAGE_PAGE> stage_pages = [];
    public Node stage_page_template = null!;
    public STAGE_PAGES_SO stage_pages_so = null!;

    /// <summary>Once for each visit of the map: what is shown can't change there.</summary>
    bool stages_initialised;

    Node last_page => ui_pages.pages[^1];

    public void reset_stages_initialised() => stages_initialised = false;

    public void update_stage_costs()
    {
        if (stages_initialised)
            stage_pages.ForEach(page => page.update_cost());
    }

    public void update_milestone_extra_offers()
    {
        if (stages_initialised)
            stage_pages.ForEach(page => page.update_milestone_extra_offer(force_update: true));
    }

    void init_stages_loop()
    {
        var stages = STAGE_DATA.get_available_stages();
        var newest_stage = STAGE_DATA.get_stage_for_level(player_level);
        var unlocked_stage = F2P_SAVE_MANAGER.get().user_data.single_player_info.unlocked_stage;

        while (stage_pages.Count < stages.Count)
            add_page();

        page_dots.numPages = stages.Count + 1;
        page_dots.UpdateInstances(forceUpdate: true);

        // Where two stages have opened at once, only the higher one is still to be shown how.
        foreach (var stage in stages)
        {
            if (stage <= newest_stage)
                page_dots.otherPageInstances[(int)stage].Get<Visual>()!.Tint = SKColors.White;

            stage_pages[(int)stage].show_look(stage_pages_so.stages[(int)stage]);
            stage_pages[(int)stage].init(stage < newest_stage || (stage == newest_stage && stage <= unlocked_stage), stage);
        }

        if (should_show_last_stage_as_coming_soon(stages.Count))
            last_page.GetBelow<UNDER_CONSTRUCTION_STAGE_PAGE>(alsoInactive: true)!.show_as_stage_coming_soon(stages.Count);

        stages_initialised = true;
    }

    // The last page lies out of view to the right, where there is room for any number of them.
    void add_page()
    {
        var made = UTILITIES.create_instance(stage_page_template, last_page.Parent!);
        made.Placement.LocalPosition = last_page.Placement.LocalPosition;
        made.Placement.Scale = last_page.Placement.Scale;

        foreach (var button in made.GetAllBelow<OUR_BUTTON>(alsoInactive: true))
            add_own_button(button);

        stage_pages.Add(made.Get<STAGE_PAGE>()!);
        ui_pages.pages.Insert(ui_pages.pages.Count - 1, made);
        ui_pages.numPages = ui_pages.pages.Count;
    }

    bool should_show_last_stage_as_coming_soon(int num_stages) => stage_pages_so.stages.Length > num_stages;
}
