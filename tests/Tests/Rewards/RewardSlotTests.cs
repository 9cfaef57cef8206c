/*
 * Checks how a reward slot shows different rewards and how it flashes when one is claimed. The
 * constructor creates the slot from its asset and puts it in the active scene; the tests then fill
 * it from one shared reward. Shown tells which of the slot's two looks is switched on, and
 * IsVisualSeen whether the picture inside the plain one is visible.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Rewards;

public class RewardSlotTests : GameTest
{
    /// <summary>
    /// Shared by the tests, which only read it and pick entries by position: gold, pieces, case.
    /// </summary>
    static readonly ACHIEVEMENT_REWARD_CONTENT reward = MakeReward();

    readonly REWARD_SLOT_KELVO slot;

    public RewardSlotTests() : base(withAssets: true)
    {
        var node = World.Files.Create("RewardSlot");
        node.MoveTo(World.Scenes.Active);
        slot = node.Get<REWARD_SLOT_KELVO>()!;
    }

    [Fact]
    public void Pieces_and_cases_have_a_look_of_their_own_and_a_cleared_slot_has_none()
    {
        slot.init_with_reward(reward.currencies[0]);
        Assert.Equal((true, false), Shown());

        slot.init_with_reward(reward.currencies[1]);
        Assert.Equal((false, true), Shown());

        slot.init_with_reward(reward.items[0]);
        Assert.Equal((false, true), Shown());

        slot.clear_slot();
        Assert.Equal((false, false), Shown());

        // An empty box uses the plain look but has no picture in it, which is what sets it apart
        // from a slot with gold.
        slot.show_empty_box();
        Assert.Equal((true, false), Shown());
        Assert.False(slot.default_describe.game_object_instantiated);
    }

    [Fact]
    public void A_claimed_reward_flashes_once_and_comes_back_when_the_claim_fails()
    {
        var flashes = 0;
        slot.flash_anim_finished_delegate += () => flashes++;
        slot.init_with_reward(reward.currencies[0]);

        slot.play_flash_anim();
        // The picture is hidden as soon as the flash starts, while its end is only told once the
        // animation is over.
        Assert.Equal((0, false), (flashes, IsVisualSeen()));

        World.Run(seconds: 1);
        Assert.Equal((1, false), (flashes, IsVisualSeen()));

        // Stands for a claim that failed: the picture returns, and the end of the flash is not
        // told a second time.
        slot.remove_flash_anim();
        Assert.Equal((1, true), (flashes, IsVisualSeen()));

        // Nothing to play: whoever waits goes on at once.
        slot.flash_animator = null;
        slot.play_flash_anim();
        Assert.Equal((2, true), (flashes, IsVisualSeen()));
    }

    (bool Plain, bool Own) Shown() => (slot.default_describe.Node.ActiveSelf, slot.prowler_piece_describe.Node.ActiveSelf);

    /// <summary>
    /// Throws unless there is exactly one picture, so it also fails if an earlier one was left
    /// behind or none was made.
    /// </summary>
    bool IsVisualSeen() => slot.default_describe.visual_parent!.Children.Single().IsActive;

    static ACHIEVEMENT_REWARD_CONTENT MakeReward()
    {
        var reward = new ACHIEVEMENT_REWARD_CONTENT
        {
            currencies = [new(new(CURRENCIES.GOLD_ID), 40), new(new("pieces"), 10)],
            items = [new(new("case"), 1)],
        };
        // Links the ids to content by hand, since the reward is not loaded from data. Whatever is
        // neither "pieces" nor "case" becomes a plain currency, which here is the gold.
        reward.ResolveLinks(id => id switch
        {
            "pieces" => new PROWLER_PIECE_CONTENT { Id = id, default_visual = "VorrakPiecesVisual" },
            "case" => new LOOTBOX_CONTENT { Id = id, default_visual = "MegaCaseVisual" },
            _ => new DESCRIBABLE_CURRENCY_CONTENT { Id = id, default_visual = "GoldVisual" },
        });
        return reward;
    }
}
