/*
 * Shows the first player's name in a box that appears and disappears; init_name_boxes comes first,
 * since the animated calls skip a box whose node is off.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Introduces who plays: the name comes with a swoosh.</summary>
public class MULTIPLAYER_NAME_BOXES : Component
{
    const string SWOOSH_ANIM_NAME = "Swoosh";

    public ANIMATED_BOX player_1_name = null!;
    public Animator? swoosh_animator;

    /// <param name="player_names">The game has one player.</param>
    public void init_name_boxes(string[] player_names)
    {
        // Only the first name is read, so an empty array throws.
        UTILITIES.show_object(player_1_name);
        player_1_name.set_label(player_names[0]);
    }

    public void show_animated_boxes()
    {
        if (player_1_name.Node.ActiveSelf)
            player_1_name.appear();

        // Checked apart from the box, so the swoosh plays even when the box is skipped.
        if (swoosh_animator != null)
            UTILITIES.play_anim(swoosh_animator, SWOOSH_ANIM_NAME, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    public void hide_animated_boxes()
    {
        if (player_1_name.Node.ActiveSelf)
            player_1_name.disappear();
    }

    public void hide_boxes_immediately() => UTILITIES.hide_object(player_1_name);
}
