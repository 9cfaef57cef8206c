namespace Kelvo.Game;

/// <remarks>From a prowler's card to its page, and from there to its celebration and back.</remarks>
public partial class MENUS_SCENE
{
    static readonly ContentRef<SHOP_SECTION_CONTENT> cases_section = new("shop_sections.cases");

    public void show_prowler_detail_scene(string prowler_id)
    {
        prowler_detail.obj.init(prowler_id);

        if (current_state != STATE.PROWLER_DETAIL)
            move_to_next_state(STATE.PROWLER_DETAIL);
    }

    // The opening of cases leads there itself, when it has ended.
    void on_prowler_ready_popup_closed(bool unlock_pressed, string prowler_id)
    {
        if (unlock_pressed && current_state != STATE.LOOTBOX_OPEN)
            show_prowler_detail_scene(prowler_id);
    }

    // The shop begins with the cases, and marks those that are meant.
    void show_prowler_find_pieces_scene(STATE target)
    {
        var prowler = prowler_detail.obj.shown_prowler;

        // Today's pieces may have been had.
        if (target == STATE.DAILY_GOALS && !daily_goals_screen.obj.choose_pieces_of(prowler))
            target = STATE.SHOP;

        if (target == STATE.SHOP)
        {
            SHOP_TILE_CASE.wanted_prowler.value = prowler;
            SHOP_MENU.set_start_section(cases_section);
        }

        move_to_next_state(target);
    }

    void show_prowler_unlock_scene(string prowler_id, int old_red_stars, int new_red_stars)
    {
        prowler_unlock.obj.set_unlock();
        prowler_unlock.obj.init_params(prowler_id, 0, 0, 0, 0, 0, 0, old_red_stars, new_red_stars);
        begin_full_screen(STATE.PROWLER_UNLOCK);
    }

    void show_prowler_rank_up_scene(string prowler_id, int level, int old_stars, int new_stars, int old_red_stars, int new_red_stars)
    {
        prowler_unlock.obj.set_rank_up();
        prowler_unlock.obj.init_params(prowler_id, level, level, old_stars, new_stars, 0, 0, old_red_stars, new_red_stars);
        begin_full_screen(STATE.PROWLER_UNLOCK);
    }

    void show_prowler_levelling_scene(string prowler_id)
    {
        prowler_levelling.obj.init(prowler_id, top_bar.obj.cash_tutorial_canvas.obj);
        move_to_next_state(STATE.PROWLER_LEVELLING);
    }

    void show_prowler_level_up_scene(PROWLER_LEVELS_PURCHASE levels)
    {
        var prowler = levels.prowler;
        prowler_unlock.obj.set_level_up();
        prowler_unlock.obj.init_params(
            prowler.id, levels.old_level, levels.new_level, prowler.stars, prowler.stars, 0, 0, prowler.red_stars, prowler.red_stars);
        begin_full_screen(STATE.PROWLER_UNLOCK, new_return_to_state: STATE.PROWLER_DETAIL);
    }

    /// <summary>Whoever doesn't want to see the shop is not asked again.</summary>
    void show_red_star_case_popup() => red_star_case_popup.obj.show_popup_with_callback(
        bottom_bar.obj.check_and_show_tut65_red_star_shop,
        () => TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT65_RED_STAR_SHOP));

    void prowler_unlock_finished()
    {
        // With the first prowler the game really begins, with the second the lessons end. What comes next is at home.
        if (PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count <= 2)
            return_to_state.value = STATE.MAIN_MENU;

        end_full_screen(STATE.PROWLER_UNLOCK_EXIT);
    }

    void prowler_rank_level_up_finished(string prowler_id) => end_full_screen(STATE.PROWLER_UNLOCK_EXIT);
}
