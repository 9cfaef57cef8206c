/*
 * Checks the map: where the avatar stands, which stages are open, and what a new level or stage
 * sets in motion. The two inputs are the XP on the account and unlocked_stage, the newest stage
 * already shown as open; OpenHomeAt sets both before the menus load. When the XP reaches further
 * than unlocked_stage, the map goes on to the stage selection by itself, so a test that wants to
 * stay on the map passes a stage that matches the XP. Map and MapScene look in the active scene
 * and can be used only while the map is open.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class MapTests : PlayedMenus
{
    const int XpOfLevelThree = 490;
    const int XpOfLevelFive = 1_160;

    [Fact]
    public void The_map_shows_where_the_player_is_and_which_cities_are_open()
    {
        OpenMapAt(XpOfLevelFive, newestStageSeen: STAGE_ID.B);

        Assert.Equal(Map.map_stages.get_level_step(5).position, Map.avatar.Node.Placement.ScenePosition);
        Assert.Equal(0, Map.avatar.Node.Placement.ScenePosition.X, tolerance: 1);
        Assert.Equal(
            STAGE_DATA.get_available_stages().Select(stage => (stage, stage <= STAGE_ID.B)),
            Map.Node.GetAllBelow<STAGE>().Select(marker => ((STAGE_ID)marker.stage_id, IsOpen(marker))));

        Click(Map.stages_button);
        WaitUntil(() => MapScene.stage_selection.obj.Node.IsActive && MapScene.interaction_is_enabled());
        Press(Key.Escape);
        WaitUntil(() => Map.Node.IsActive && MapScene.interaction_is_enabled());
        Click(Map.Node.Find("back")!);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_city_that_was_never_seen_open_is_shown_at_once_and_can_be_played_in()
    {
        OpenMapAt(XpOfLevelFive, newestStageSeen: STAGE_ID.A);

        var stages = MapScene.stage_selection.obj;
        // Nothing is clicked to get here: level 5 reaches stage B while only A has been seen, and
        // this leads to the selection.
        WaitUntil(() => stages.Node.IsActive && MapScene.interaction_is_enabled());
        Step(240);
        Assert.Equal(STAGE_ID.B, Document.single_player_info.unlocked_stage);

        Click(stages.stage_pages[(int)STAGE_ID.B].Node.Find("play")!);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
        Assert.Equal("Paris", Home.stage_name.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_city_in_which_the_player_plays_already_does_not_open_again()
    {
        OpenMenusAsOldHand(() =>
        {
            // Level 5 with only A seen would present B, but B as the last played stage shows that
            // it is known already, so the map must stay.
            Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfLevelFive));
            (Document.single_player_info.unlocked_stage, Document.last_played_stage) = (STAGE_ID.A, STAGE_ID.B);
        });
        OpenMapBy(Home.Node.Find("map")!);
        Step(120);

        Assert.True(Map.Node.IsActive);
        Assert.True(IsOpen(Map.Node.GetAllBelow<STAGE>().Single(marker => marker.stage_id == STAGE_ID.B)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void With_a_new_level_the_player_walks_on_and_what_it_brings_opens()
    {
        OpenHomeAt(XpOfLevelThree, newestStageSeen: STAGE_ID.A);
        MAP.show_map(show_level_up_sequence: true);
        // OpenMapBy can't be used, since it waits for input to be enabled, and the walk would be
        // over by then.
        WaitUntil(() => World.Scenes.Active.Name == "MapScene" && MapScene.finished_loading() && Map.avatar.animating);

        var leagues = Map.map_stages.get_level_step(3).unlockable!;
        // The walk has just begun, so the avatar may be up to 10 units from step 2; at the end it
        // must be exactly on step 3.
        Assert.InRange(Vector2.Distance(Map.map_stages.get_level_step(2).position, Map.avatar.Node.Placement.ScenePosition), 0, 10);
        Assert.False(IsOpen(leagues));

        WaitUntil(() => MapScene.interaction_is_enabled());
        Step();
        Assert.Equal(Map.map_stages.get_level_step(3).position, Map.avatar.Node.Placement.ScenePosition);
        Assert.True(IsOpen(leagues));
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_an_event_gives_at_a_stage_is_explained_there()
    {
        OpenMapAt(XpOfLevelFive, newestStageSeen: STAGE_ID.B);
        var token = Finish(BACKEND.api.Content.Get("currency.describable_currency.event_token.pellomir")) as DESCRIBABLE_CURRENCY_CONTENT;
        MILESTONE_MANAGER.get().set_extra_offer(token, 3);
        Click(Map.stages_button);
        WaitUntil(() => MapScene.stage_selection.obj.Node.IsActive && MapScene.interaction_is_enabled());

        Click(MapScene.stage_selection.obj.stage_pages[(int)STAGE_ID.A].milestone_event_reward.Node);
        var popup = MapScene.describable_info_popup.obj;
        WaitUntil(() => popup.Node.IsActive);

        Assert.Equal("Silver moth", popup.title_text[0].Text);
        Press(Key.Escape);
        Assert.False(popup.Node.IsActive);
        Assert.True(MapScene.stage_selection.obj.Node.IsActive);
        Assert.Empty(Errors);
    }

    /// <summary>Between two levels three dots are seen and two are covered, at a stage only the three.</summary>
    [Theory]
    [InlineData(1, .24f, 0)]
    [InlineData(1, .25f, 1)]
    [InlineData(1, .5f, 2)]
    [InlineData(1, .75f, 3)]
    [InlineData(2, 0, 3)]
    [InlineData(4, 0, 13)]
    [InlineData(4, .25f, 14)]
    public void Dots_light_up_on_the_way_to_the_next_level(int level, float part, int numLit)
    {
        // Level and progress are written straight into map_stages and drawn by force_update, so
        // the account's 0 XP plays no part in the count.
        OpenMapAt(xp: 0, newestStageSeen: STAGE_ID.A);
        (Map.map_stages.currentLevel, Map.map_stages.toNextLevel) = (level, part);
        Map.map_stages.force_update();

        // Covered dots count too: the way from 1 to 2 has 3, those from 2 to 3 and from 3 to 4
        // have 5 each, so level 4 gives 3 + 5 + 5 = 13. A quarter of the next way lights one more,
        // 14, while .24 lights none.
        Assert.Equal(numLit, Map.Node.GetAllBelow<Image>().Count(image => image.Picture == Map.map_stages.dotOn));
    }

    [Fact]
    public void What_is_not_open_yet_says_when_it_will_be()
    {
        OpenMapAt(xp: 0, newestStageSeen: STAGE_ID.A);

        Click(Map.map_stages.get_level_step(3).unlockable!.Node);
        Step();

        Assert.Contains("level 3", MapScene.generic_popup.obj.body_text!.Text);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The marker must have a padlock node, shown or not; a hidden one is what counts as open.
    /// </summary>
    static bool IsOpen(UNLOCKABLE marker) => !marker.Node.Find("padlock")!.IsActive;

    void OpenMapAt(long xp, STAGE_ID newestStageSeen)
    {
        OpenHomeAt(xp, newestStageSeen);
        OpenMapBy(Home.Node.Find("map")!);
    }

    void OpenHomeAt(long xp, STAGE_ID newestStageSeen) => OpenMenusAsOldHand(() =>
    {
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, xp));
        Document.single_player_info.unlocked_stage = newestStageSeen;
    });
}
