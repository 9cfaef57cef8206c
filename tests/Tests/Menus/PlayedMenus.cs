using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Menus;

/// <summary>For tests that play in the menus as they are shipped: with the pointer, against the real service.</summary>
public abstract class PlayedMenus : SessionTest
{
    protected PlayedMenus() : base(withAssets: true) => World.Scenes.Builder = scene =>
    {
        // Rounds are only asked for: what happens in them is not the menus' business.
        if (scene.Address.StartsWith("Assets/Scenes/Gameplay/", StringComparison.Ordinal))
            Round = scene.Name;
        else
            World.Files.Build(scene);
    };

    /// <summary>Most players of these tests have had it, so that it isn't the first thing they see.</summary>
    protected bool PresentOfTheDayWaits { get; set; }

    /// <summary>The round that the menus have made room for.</summary>
    protected string Round { get; private set; } = "";

    protected static MENUS_SCENE Menus => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;

    protected static MAIN_MENU Home => Menus.main_menu.obj;

    protected static MAP Map => MapScene.map.obj;

    protected static MAP_SCENE MapScene => ENGINE.world.Scenes.Active.Roots[0].Get<MAP_SCENE>()!;

    protected static KELVO_SHOP_MORE_POPUP GetMore => ENGINE.world.Scenes.Kept.Roots.Select(root => root.GetBelow<KELVO_SHOP_MORE_POPUP>(alsoInactive: true)).First(popup => popup != null)!;

    /// <summary>Signs in and waits until the home screen takes input.</summary>
    protected void OpenMenus()
    {
        SignIn();
        OpenSignedIn();
    }

    /// <summary>The same for a player whom nobody has to explain anything.</summary>
    /// <param name="before">What has happened before the menus open.</param>
    protected void OpenMenusAsOldHand(Action? before = null)
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        before?.Invoke();
        OpenSignedIn();
    }

    protected void OpenSignedIn()
    {
        PrepareMenus();
        GoHome();
    }

    /// <summary>What is there before the menus, and stays.</summary>
    protected void PrepareMenus()
    {
        KELVO_SOUND_MANAGER.get().init();
        TUTORIAL_DATA.init();
        World.Scenes.Keep(World.Files.Create("Tutorials"));
        World.Scenes.Kept.Roots[0].Add<ONE_SECOND_TIMER>();

        if (!PresentOfTheDayWaits)
            Give(account => PresentOfTheDay.HasBeenTaken(account, Host.Now));
    }

    /// <summary>As at the end of a round that has brought nothing.</summary>
    protected void GoHome()
    {
        LoadMenus();
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }

    /// <summary>They begin with whatever screen is due.</summary>
    protected void LoadMenus()
    {
        Round = "";
        var before = World.Scenes.Active;
        World.Scenes.Load("Assets/Scenes/Menus");
        WaitUntil(() => World.Scenes.Active != before && World.Scenes.Active.Name == "Menus" && MENUS_SCENE.loading_finished.value && MENUS_SCENE.current_state != MENUS_SCENE.STATE.INVALID);
    }

    protected void OpenMapBy(Node button)
    {
        Click(button);
        WaitUntil(() => World.Scenes.Active.Name == "MapScene" && MapScene.finished_loading() && MapScene.interaction_is_enabled());
    }

    protected void WaitUntil(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 1200, $"Nothing happens any more\n{string.Join('\n', Errors)}");
            Step();
        }
    }

    protected void Click(Node node) => World.Click(node);

    /// <summary>Presses it, and waits until what that closes or opens has moved.</summary>
    protected void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Host.Raise(new KeyPressed(key, modifiers));
        Step();
        Host.Raise(new KeyReleased(key));
        Step(60);
    }
}
