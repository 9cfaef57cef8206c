/*
 * Fills one reusable popup from an OQS_PROWLER_ITEM: name, picture, subjects and a row for each
 * rank that pays. The reward rows are destroyed and built again on each call.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What a prowler asks about in the shootout, and what a win against it pays at each of its ranks.</summary>
public class OQS_POPUP : F2P_POPUP
{
    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Label prowler_name = null!;
    public Image prowler_image = null!;
    public Label[] categories = [];
    public OQS_REWARDS reward_prefab = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_group = null!;

    /// <summary>Red stars raise the prize, too.</summary>
    public static readonly SHARED<bool> red_star_rewards_enabled = new();

    public void show_oqs_prowler_info_popup(OQS_PROWLER_ITEM item)
    {
        show();
        prowler_name.Text = item.content.nickname;
        prowler_image.Picture = prowler_content_so.find(item.content.Id)?.prowle_collection_big_sprite;
        prowler_image.Silhouette = item.prowler.prowler_found ? default : EXPRESSION_FADER.INK;

        // Zip ends with the shorter of the two: with three labels and two subjects the third label
        // keeps its text.
        foreach (var (label, subject) in categories.Zip(item.content.subjects))
            label.Text = QUESTIONS_STYLE.SUBJECT_DISPLAYED_STRINGS[(int)subject];

        dynamic_layout_group.Node.destroy_children();

        foreach (var reward in item.get_rewards())
            UTILITIES.create_instance(reward_prefab, dynamic_layout_group.Node).init(reward, item.reward_currency);

        // Comes after the loop, since the layout has to place the new rows.
        dynamic_layout_group.apply_layout();
    }

    public void close_info_popup() => ok_button_pressed();
}
