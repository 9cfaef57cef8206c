using System.Globalization;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A possible reward of a case and how likely it is, or a whole group of them and how much it can give.</summary>
public class LOOTBOX_DESCRIBE_REWARD : DESCRIBE
{
    /// <summary>In a name, what stands after this goes to the second label.</summary>
    const string TAB = "\\t";

    /// <summary>Shows what is in a group.</summary>
    public BASE_BUTTON? info_button;
    public Label frequency_tmp = null!;

    /// <summary>Has a look for each rarity.</summary>
    public Animator? rarity_look;

    LOOTBOX_REWARD_GROUP_CONTENT? reward_group;
    long amount;
    int index;

    /// <param name="new_index">Where it stands among its neighbours.</param>
    public void setup(IDESCRIBABLE_CONTENT describe_me, REWARD reward, double percent, int new_index, bool use_rarity_as_name)
    {
        reward_group = describe_me as LOOTBOX_REWARD_GROUP_CONTENT;
        (amount, index) = (reward.amount, new_index);
        var (name, text) = reward_group is { display_range: true } && reward_group.get_range(out var lowest, out var highest)
            ? get_range_texts(reward_group, lowest, highest)
            : get_chance_texts(describe_me, percent);

        frequency_tmp.Text = text;
        UTILITIES.set_object_visible(frequency_tmp, text != "");

        if (use_rarity_as_name)
            name = F2P_UTILITIES.get_localized_string($"DESCRIBE_{reward.rarity}_DROP".ToUpperInvariant());

        setup(describe_me, amount: amount, name_override: name);
        info_button?.Node.SetActive(reward_group is { rewards.Length: > 1 });

        if (rarity_look != null)
            UTILITIES.play_anim(rarity_look, reward.rarity.ToString());
    }

    public void info_button_pressed()
    {
        if (reward_group != null)
            LOOTBOX_INFO_POPUP.pick_child(reward_group, amount, index);
    }

    /// <summary>All rewards of the group are the same thing, so that thing is named.</summary>
    (string? Name, string Text) get_range_texts(LOOTBOX_REWARD_GROUP_CONTENT group, long lowest, long highest)
    {
        var given = group.rewards[0].is_reward_currency ? group.rewards[0].currency_reward.Id : group.rewards[0].item_reward.Id;
        var name = group.default_name_text_id == "" ? F2P_UTILITIES.get_localized_string(given.ToUpperInvariant()) : null;
        var (from, to) = (get_text(lowest), get_text(highest));
        return (name, lowest != highest ? $"{from} - {to}" : lowest > 1 ? from : "");

        string get_text(long number) => BASE_UTILITIES.get_amount_with_decimals_and_suffix(scale(number, given)).ToString();
    }

    static (string? Name, string Text) get_chance_texts(IDESCRIBABLE_CONTENT describe_me, double percent) =>
        F2P_UTILITIES.get_localized_string(describe_me.get_default_name_text_id()).Split(TAB) is [var name, var text]
            ? (name, text)
            : (null, percent == 100 ? "" : percent.ToString("0.00", CultureInfo.InvariantCulture) + "%");
}
