namespace Kelvo.Game;

/// <summary>The player chooses one of three cases. The first prowler is in it, whichever it is.</summary>
public class FIRST_PROWLER_SELECTION : MENU_SCREEN_WITH_OUR_BUTTONS
{
    // One for each button. Where the case comes from decides later which prowler the first goal brings.
    static readonly string[] regions = [GLOBAL.REGION_UK_STRING, GLOBAL.REGION_US_STRING, GLOBAL.REGION_AU_STRING];

    public BASE_BUTTON[] case_buttons = [];

    /// <summary>What each button offers.</summary>
    public ContentRef<LOOTBOX_CONTENT>[] lootbox_ref = [];

    /// <summary>Never comes up: the choice is the lesson. It counts as shown when the player has chosen.</summary>
    public TUTORIAL_POPUP tut4_your_first_prowler = null!;

    public delegate void FIRST_PROWLER_SELECTION_FINISHED();

    /// <summary>The case is in the inventory, where it waits to be opened.</summary>
    public static readonly SIGNAL<FIRST_PROWLER_SELECTION_FINISHED> first_prowler_selection_finished = new();

    public void case_button_pressed(int case_index) => World.MainThread.Forget(choose(case_index));

    public void set_interactable_for_all_case_buttons(bool interactable)
    {
        foreach (var button in case_buttons)
        {
            button.Interactable = interactable;

            if (interactable)
                button.reset_anim_state();
        }
    }

    async Task choose(int case_index)
    {
        var is_chosen = false;
        set_interactable_for_all_case_buttons(false);

        try
        {
            is_chosen = await add_case(lootbox_ref[case_index].Id);
        }
        finally
        {
            if (!is_chosen)
                set_interactable_for_all_case_buttons(true);
        }

        if (is_chosen)
            finish(regions[case_index]);
    }

    /// <returns>Whether the player has the case. If not, they have been told.</returns>
    static async Task<bool> add_case(string lootbox_id)
    {
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().add_first_prowler_case, lootbox_id, nameof(KelvoMicroserviceClient.add_first_prowler_case));

        if (reply.code == ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.SUCCESS)
            return true;

        GLOBAL.DEBUG_ERROR($"add_first_prowler_case ERROR in microservice:{reply.code}");
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, NO_CONNECTION_POPUP.DEFAULT_SHOW_ERROR_SECONDS);
        return false;
    }

    void finish(string region)
    {
        tut4_your_first_prowler.manually_log_tutorial_event();
        TUTORIAL_DATA.set_tutorial_been_shown(tut4_your_first_prowler.tutorial_id);
        F2P_SAVE_MANAGER.get().user_data.starter_case_region = region;
        F2P_SAVE_MANAGER.get().start_async_user_data_save();
        first_prowler_selection_finished.raise?.Invoke();
    }
}
