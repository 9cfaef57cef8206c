namespace Kelvo.Game;

/// <remarks>The designers' tables that <see cref="MENUS_DATA"/> loads for the menus, and who hears of it.</remarks>
public partial class MENUS_SCENE
{
    public ContentRef<PROWLER_OFFERS_CONTENT> prowler_offers_content_link;
    public ContentRef<PROWLER_LEVELS_AND_STARS_CONTENT> prowler_levels_and_stars_content_link;
    public ContentRef<PROWLER_QUESTION_ODDS_CONTENT> prowler_question_odds_content_link;
    public ContentRef<DIFFICULTY_ADJUSTMENT_CONTENT> low_offer_difficulty_adjustment_content_link;
    public ContentRef<DIFFICULTY_ADJUSTMENT_CONTENT> medium_offer_difficulty_adjustment_content_link;
    public ContentRef<DIFFICULTY_ADJUSTMENT_CONTENT> high_offer_difficulty_adjustment_content_link;
    public ContentRef<DIFFICULTY_ADJUSTMENT_CONTENT> final_prowle_difficulty_adjustment_content_link;
    public ContentRef<XP_LEVELS_CONTENT> xp_levels_content_link;
    public ContentRef<POWERUP_COST_CONTENT> powerup_cost_content_link;
    public ContentRef<EXCESS_PIECE_CONVERSION_CONTENT> excess_piece_conversion_content_link;
    public STAGE_CONTENT_SO stage_contents = null!;
    public LEAGUE_CONTENT_SO leagues_contents = null!;
    public MILESTONE_DATA_TABLE_SO milestone_so = null!;

    public delegate void BACKEND_DATA_FINISHED_LOADING_EVENT();

    /// <summary>Calls the listener at once when there is data, and after each loading.</summary>
    public static readonly SIGNAL<BACKEND_DATA_FINISHED_LOADING_EVENT> backend_data_finished_loading_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener =>
        {
            if (backend_data_finished_loading)
                listener();
        },
    };

    public static bool backend_data_finished_loading => MENUS_DATA.get().is_loaded;

    /// <summary>The server has new content while the player is in the menus.</summary>
    void refresh_content()
    {
        World.MainThread.Forget(refresh());

        async Task refresh()
        {
            if (!await MENUS_DATA.get().refresh(this) || !top_bar.is_valid)
                return;

            foreach (var display in top_bar.obj.Node.GetAllBelow<LEVEL_AND_XP_DISPLAY>())
                display.redraw();
        }
    }
}
