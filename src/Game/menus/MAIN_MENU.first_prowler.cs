namespace Kelvo.Game;

/// <remarks>Without a prowler there is nobody to play against, so where head-to-heads are started there is a way to the first one.</remarks>
public partial class MAIN_MENU
{
    /// <summary>Stands there until there is a way to the first one.</summary>
    public Node prowle_locked = null!;

    public TUTORIAL_POPUP tut3_the_prowle = null!;

    static bool has_prowler => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count > 0;

    /// <summary>Not before the end of the first round: until then the game begins anew with each start.</summary>
    static bool can_get_first_prowler => !has_prowler && KELVO_SAVE_MANAGER.get().player_xp > 0;

    void show_way_to_first_prowler()
    {
        UTILITIES.set_object_visible(first_prowler_button_animator, can_get_first_prowler);
        UTILITIES.set_object_visible(prowle_button_animator, has_prowler);
        UTILITIES.set_object_visible(prowle_locked, !has_prowler && !can_get_first_prowler);
        highlight_primary_game_mode();
    }

    /// <summary>Who has all the pieces already goes on with them.</summary>
    static MENUS_SCENE.STATE get_way_to_first_prowler() => PROWLER_COLLECTION_MANAGER.get().any_prowler_can_be_unlocked()
        ? MENUS_SCENE.STATE.PROWLER_COLLECTION
        : MENUS_SCENE.STATE.FIRST_PROWLER_SELECTION;
}
