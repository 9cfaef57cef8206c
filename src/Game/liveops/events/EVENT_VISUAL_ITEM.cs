using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The picture of an event: its emblem before its colours, and for a milestone who stands for it and what it gives.</summary>
public class EVENT_VISUAL_ITEM : Component
{
    public Image event_icon = null!;
    public Image scene = null!;
    public Image? event_prowler;

    /// <summary>Each has a picture and a label below.</summary>
    public Node[] event_slots = [];

    public void set_images(MILESTONE_DATA_TABLE_SO.MILESTONE_ASSETS assets)
    {
        event_icon.Picture = assets.icon;
        scene.Picture = assets.scene;
        event_prowler?.Picture = assets.prowler;

        foreach (var (index, slot) in event_slots.Index())
        {
            var reward = assets.slots.ElementAtOrDefault(index);
            slot.SetActive(reward != null);

            if (reward == null)
                continue;

            slot.GetBelow<Image>()!.Picture = reward.picture;
            slot.GetBelow<Label>()!.Text = reward.text.Text;
        }
    }
}
