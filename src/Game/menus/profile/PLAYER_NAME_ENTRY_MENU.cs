using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Asks for the player's name on a screen of its own. The name is changed in the profile, so this one stands in the gallery only.</summary>
public class PLAYER_NAME_ENTRY_MENU : F2P_MENU_SCREEN
{
    const float DELAY_SECONDS = 0.1f;

    public TextField name_input_field = null!;

    MENUS_SCENE.STATE return_state;

    /// <param name="new_return_state">Where the player goes on with the name.</param>
    public void init(MENUS_SCENE.STATE new_return_state) => return_state = new_return_state;

    public override void appear_anim_finished()
    {
        base.appear_anim_finished();
        CallLater(activate_name_input_field, DELAY_SECONDS);
    }

    /// <summary>The player has left the field, with the Enter key or for another place.</summary>
    public void name_input_field_finished(string name)
    {
        if (!SAVE_MANAGER.is_valid)
            return;

        PLAYER_STATS_POPUP.save_changed_name(name);
        invoke_button_pressed_delegate(return_state);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (SAVE_MANAGER.is_valid)
            name_input_field.SetWithoutTelling(F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name);
    }

    void activate_name_input_field() => World.Input.Focus.MoveTo(name_input_field.Node);
}
