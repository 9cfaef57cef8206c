using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class MapTests : PlayedMenus
{
    const int XpOfLevelFive = 1_160;

    [Fact]
    public void The_map_shows_where_the_player_is_and_which_cities_are_open()
    {
        OpenMapAt(XpOfLevelFive, newestStageSeen: STAGE_ID.B);

        Assert.Equal(Map.map_stages.get_level_step(5).position, Map.avatar.Node.Placement.ScenePosition);
        Assert.Equal(0, Map.avatar.Node.Placement.ScenePosition.X, tolerance: 1);
        Assert.Equal(
            STAGE_DATA.get_available_stages().Select(stage => (stage, stage <= STAGE_ID.B)),
            Map.Node.GetAllBelow<STAGE>().Select(marker => ((STAGE_ID)marker.stage_id, !marker.Node.Find("padlock")!.IsActive)));

        Click(Map.Node.Find("continue")!);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_city_that_was_never_seen_open_is_shown_at_once_and_can_be_played_in()
    {
        OpenMapAt(XpOfLevelFive, newestStageSeen: STAGE_ID.A);

        var stages = MapScene.stage_selection.obj;
        WaitUntil(() => stages.Node.IsActive && MapScene.interaction_is_enabled());
        Step(240);
        Assert.Equal(STAGE_ID.B, Document.single_player_info.unlocked_stage);

        Click(stages.stage_pages[(int)STAGE_ID.B].Node.Find("play")!);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
        Assert.Equal("Paris", Home.stage_name.Text);
        Assert.Empty(Errors);
    }

    void OpenMapAt(long xp, STAGE_ID newestStageSeen)
    {
        OpenMenusAsOldHand(() =>
        {
            Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, xp));
            Document.single_player_info.unlocked_stage = newestStageSeen;
        });
        OpenMapBy(Home.Node.Find("map")!);
    }
}
