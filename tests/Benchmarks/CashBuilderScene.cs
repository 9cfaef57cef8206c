using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>A cash builder that can be played at once.</summary>
static class CashBuilderScene
{
    const string Address = "Assets/Scenes/Gameplay/CashBuilder/CashBuilderParent";

    /// <param name="stepUntil">Lets frames pass until something is so.</param>
    public static CASH_BUILDER Open(World world, Action<Func<bool>> stepUntil)
    {
        SingleScene.Open(world, Address);
        stepUntil(() => world.Scenes.Active.Roots is [var root, ..] && root.Get<CASH_BUILDER_SCENE>()?.cash_builder.is_valid == true);
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        return world.Scenes.Active.Roots[0].Get<CASH_BUILDER_SCENE>()!.cash_builder.obj;
    }
}
