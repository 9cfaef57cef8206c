using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Tells what a case can hold: first its three groups, of which each gives one reward, then the rewards of a group and how
/// likely each of them is.
/// </summary>
public class LOOTBOX_INFO_POPUP : F2P_POPUP
{
    const string REWARD_FROM_BOX = "LOOTBOX_REWARD_FROM_BOX";
    const string REWARD_FROM_GROUP = "LOOTBOX_REWARD_FROM_GROUP";

    static readonly string[] sides = ["LOOTBOX_LEFT", "LOOTBOX_MIDDLE", "LOOTBOX_RIGHT"];
    static readonly string[] side_subtitles = ["LOOTBOX_REWARD_FROM_LEFT", "LOOTBOX_REWARD_FROM_MIDDLE", "LOOTBOX_REWARD_FROM_RIGHT"];

    /// <summary>Shows the case.</summary>
    public DESCRIBE title = null!;
    public Label reward_text = null!;
    public BASE_BUTTON back_button = null!;

    public DYNAMIC_LAYOUT_GROUP content = null!;

    /// <summary>Where a group stands in the case, the group, and one of its rewards.</summary>
    public Node sub_title = null!;
    public Node group_row = null!;
    public Node row = null!;

    /// <summary>For the rewards of a group that are shown side by side, in a grid of their own.</summary>
    public Node tile = null!;
    public DYNAMIC_LAYOUT_GRID tile_grid = null!;

    static readonly SHARED<LOOTBOX_INFO_POPUP?> instance = new();

    /// <summary>The way from the case to what is shown.</summary>
    readonly List<VIEW> history = [];

    public static void open_info(LOOTBOX_CONTENT lootbox) => instance.value?.do_open_info(lootbox);

    /// <param name="index">Where it stands in what is shown now.</param>
    public static void pick_child(LOOTBOX_REWARD_GROUP_CONTENT group, long amount, int index) => instance.value?.open_group(group, amount, index);

    public void on_back()
    {
        if (history.Count <= 1)
        {
            close();
            return;
        }

        history.RemoveAt(history.Count - 1);
        setup_visuals();
    }

    public void close() => hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        GLOBAL.ASSERT_MESSAGE(
            instance.value == null, "LOOTBOX_INFO_POPUP Start called when instance != null implying we have more than one loaded.");
        instance.value = this;
    }

    protected override void OnDestroyed()
    {
        if (instance.value == this)
            instance.value = null;
    }

    void do_open_info(LOOTBOX_CONTENT lootbox)
    {
        if (is_popup_active)
            return;

        history.Clear();
        history.Add(new(lootbox, REWARD_FROM_BOX, 1));
        title.setup(lootbox);
        setup_visuals();
        show();
    }

    void open_group(LOOTBOX_REWARD_GROUP_CONTENT group, long amount, int index)
    {
        var heading = group.heading_text_id != "" ? group.heading_text_id
            : history.Count == 1 ? side_subtitles.ElementAtOrDefault(index) ?? REWARD_FROM_GROUP
            : REWARD_FROM_GROUP;

        history.Add(new(group, heading, amount));
        setup_visuals();
    }

    void setup_visuals()
    {
        var view = history[^1];
        UTILITIES.set_object_visible(back_button, history.Count > 1);
        reward_text.Text = F2P_UTILITIES.get_localized_string(view.heading.ToUpperInvariant(), [view.amount]);
        World.MainThread.Forget(show_rewards(view));
    }

    async Task show_rewards(VIEW view)
    {
        var lootbox = view.shown as LOOTBOX_CONTENT;
        var group = view.shown as LOOTBOX_REWARD_GROUP_CONTENT;
        var rewards = group?.rewards ?? [.. lootbox!.rewards.Select(each => new REWARD { item_reward = new(each.Id), amount = 1, frequency = 1 })];
        var contents = await BACKEND.api.Content.Get(rewards.Select(reward => reward.is_reward_currency ? reward.currency_reward.Id : reward.item_reward.Id));

        // The player has gone on meanwhile.
        if (!IsAlive || view != history.LastOrDefault())
            return;

        content.Node.destroy_children();
        var tiles = group is { format: LOOTBOX_REWARD_GROUP_CONTENT.INFO_FORMATS.TILES } ? UTILITIES.create_instance(tile_grid, content.Node) : null;
        var look = lootbox != null ? group_row : tiles != null ? tile : row;

        for (var i = 0; i < rewards.Length; i++)
        {
            if (lootbox != null)
                UTILITIES.create_instance(sub_title, content.Node).GetBelow<Label>()!.Text = F2P_UTILITIES.get_localized_string(sides[i]);

            var percent = group == null ? 100 : rewards[i].frequency * 100.0 / Math.Max(1, group.total_frequency);
            var reward_row = UTILITIES.create_instance(look, tiles?.Node ?? content.Node);
            reward_row.GetBelow<LOOTBOX_DESCRIBE_REWARD>()!.setup(
                (IDESCRIBABLE_CONTENT)contents[i], rewards[i], percent, i, group is { use_rarity_as_name: true });
        }

        tiles?.apply_layout();
        content.apply_layout();
        content.Placement.AnchoredPosition = default;
    }

    /// <param name="heading">The key of the text above it.</param>
    sealed record VIEW(DESCRIBABLE_ITEM_CONTENT shown, string heading, long amount);
}
