namespace Kelvo.Game;

/// <summary>Has a picture made of a card that is never on the screen, and gives it to the player.</summary>
public class CARD_TRIAL : Component
{
    public SHARING_IMAGE sharing_image = null!;

    bool is_waiting;

    public void share_pressed()
    {
        UTILITIES.show_object(sharing_image);
        sharing_image.init();
        is_waiting = true;
    }

    protected override void OnStep()
    {
        if (!is_waiting || !sharing_image.is_sharing_image_ready())
            return;

        is_waiting = false;
        sharing_image.sharing_manager.show_sharing_dialog_for_scene_capture(sharing_image.get_image_path(), "Look what I have won!");
    }
}
