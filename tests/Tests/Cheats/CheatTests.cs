/*
 * Makes sure that cheats exist in developers' builds only, by holding the keys of a cheat and
 * counting how often it runs. The keys are pressed once before and once after they are taken away,
 * so the count is one at most.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Cheats;

public sealed class CheatTests : GameTest
{
    [Fact]
    public void A_players_build_has_no_cheats_whatever_keys_are_held()
    {
        var menu = AddRoot("menu").Add<Menu>();

        KELVO_CHEAT_MANAGER.init();
        Press();
        CHEAT_MANAGER.remove_cheat_keys(menu);
        Press();

        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? 1 : 0, menu.Runs);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, CHEAT_MANAGER.get() != null);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, KELVO_CHEAT_MANAGER.active != null);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, World.Scenes.Kept.Roots.Any(root => root.Get<CHEAT_MANAGER>() != null));
        Assert.True(CHEAT_MANAGER.check_fake_internet_cheat().IsCompletedSuccessfully);
    }

    void Press()
    {
        Host.Raise(new KeyPressed(Key.RightAlt));
        Host.Raise(new KeyPressed(Key.M));
        World.Step();
        Host.Raise(new KeyReleased(Key.M));
        World.Step();
    }

    class BaseMenu : Component
    {
        public int Runs { get; private set; }

        /// <summary>
        /// Private and declared in the base class: reflection on Menu alone would not list it, so
        /// the search has to climb to the base types.
        /// </summary>
        [Cheat("Run", cheat_key: Key.M)]
        void Run() => Runs++;
    }

    sealed class Menu : BaseMenu;
}
