namespace Kelvo.Game;

/// <summary>The player's own portrait, with the name below it.</summary>
public class VS_MODE_PLAYER : PLAYER
{
    const float MIDDLE = 0.5f;

    public ANIMATED_BOX? player_name_box;
    public WHOLE_DOTS? bg;
    public Node? border;

    /// <summary>The ground's state while nothing happens. Empty: the ground stays as it is.</summary>
    public string bg_anim_name = "";

    /// <summary>It starts in its middle, where all of the ground is there.</summary>
    public void play_default_bg_animation()
    {
        if (bg_anim_name != "" && bg_animator != null)
            UTILITIES.play_anim(bg_animator, bg_anim_name, MIDDLE, GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    /// <summary>Leaves the face alone, for a place that has a ground of its own.</summary>
    public void hide_bg_and_border()
    {
        UTILITIES.hide_object_if_not_null(bg);
        UTILITIES.hide_object_if_not_null(border);
    }

    public void show_player_name_box(bool immediately)
    {
        if (player_name_box is not { Node.IsActive: true })
            return;

        if (immediately)
            player_name_box.appear_immediately();
        else
            player_name_box.appear();
    }

    public void hide_player_name_box()
    {
        if (player_name_box is { Node.IsActive: true })
            player_name_box.disappear();
    }
}
