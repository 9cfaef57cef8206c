using Kelvo.Engine.Text;
using static Kelvo.Game.CALL_FAILURE;

namespace Kelvo.Game;

/// <remarks>Who plays: somebody who is known goes straight to the menus, somebody new signs in first.</remarks>
public partial class INTRO_SCENE
{
    public STAGE_CONTENT_SO stage_contents = null!;
    public ContentRef<XP_LEVELS_CONTENT> xp_levels_content_link;
    public LocalisedText welcome_mail_subject_localized_string = null!;
    public LocalisedText welcome_mail_body_localized_string = null!;

    /// <summary>The services have started and the player's session is there.</summary>
    public async Task initialisation_finished()
    {
        var save_manager = F2P_SAVE_MANAGER.get();
        save_manager.seconds_before_no_connection_popup = seconds_before_no_connection_popup;

        if (!save_manager.has_loaded_user_data)
            await save_manager.load_user_data_async();

        ANALYTICS_MANAGER.init();
        await load_stages();
        await do_if_possible(ROUND_RESULT.send_kept());

        if (can_go_straight_to_menus())
            on_personalised_ads_state_resolved();
        else
            can_load_scenes = true;
    }

    public static bool can_go_straight_to_menus() => account_past_ftux() || (app_data.player_signed_in && !user_needs_reset());

    public static bool account_past_ftux() => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count > 1;

    /// <summary>The player left before the first round had ended, so there is nothing yet to go on with.</summary>
    public static bool user_needs_reset() =>
        !ROUND_RESULT.is_kept && F2P_SAVE_MANAGER.get().user_data.user_needs_reset(BACKEND_MANAGER.get().inventory_view!);

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        UTILITIES.hide_object(loading_bar.obj);
        World.MainThread.Forget(prepare_player());
    }

    async Task load_stages()
    {
        var content = BACKEND.api.Content;
        var xp_levels = await RETRY_ENDPOINT.call(() => content.Get(xp_levels_content_link), $"{xp_levels_content_link}", way_on: WAY_ON.TRY_AGAIN);
        var stages = await RETRY_ENDPOINT.call(
            () => content.Get(stage_contents.stage_contents.Select(stage => stage.Id)), nameof(stage_contents), way_on: WAY_ON.TRY_AGAIN);
        STAGE_DATA.init_from_backend(stages, xp_levels);
    }

    async Task prepare_player()
    {
        if (user_needs_reset())
            await do_if_possible(reset_user());

        await do_if_possible(send_welcome_mail());
        set_first_state();
    }

    /// <summary>A fault of the service keeps nobody from playing with what is there.</summary>
    static async Task do_if_possible(Task work)
    {
        try
        {
            await work;
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"The game starts without something: {error.Message}");
        }
    }

    /// <summary>A player who is refused goes on with what is there.</summary>
    static async Task reset_user()
    {
        var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().reset_ftux_user, new VOID_PARAMETER(), way_on: null);

        if (!reply.success)
        {
            GLOBAL.DEBUG_ERROR($"The introduction can't begin anew: {reply.message}");
            return;
        }

        F2P_SAVE_MANAGER.get().clear_user_data();
        await finish_reset_user();
    }

    static async Task finish_reset_user()
    {
        var save_manager = F2P_SAVE_MANAGER.get();

        // A round that was paid for is as forgotten as what was paid.
        app_data.reset_game_states();
        save_manager.reset_for_deleted_account();
        await save_manager.load_user_data_async();
        name_guest();
        BACKEND_MANAGER.get().store_new_user(player_signed_in: false, player_xp: 0);
        save_manager.start_async_user_data_save();
    }

    static void name_guest()
    {
        var player_info = F2P_SAVE_MANAGER.get().user_data.single_player_info;

        if (player_info.name == "")
            player_info.init_all_names(BACKEND_MANAGER.get().get_guest_name());
    }

    Task send_welcome_mail()
    {
        var client = new KelvoMicroserviceClient();
        return RETRY_ENDPOINT.call(
            () => client.player_signed_in_1_2_1($"{welcome_mail_subject_localized_string}", $"{welcome_mail_body_localized_string}"),
            nameof(client.player_signed_in_1_2_1),
            way_on: null);
    }

    void set_first_state()
    {
        // Who has closed the game instead of reading about data has an age, but has agreed to nothing.
        var has_read_terms = app_data.has_player_age() && app_data.has_consent_data;

        if (!app_data.has_player_age())
            app_data.player_age = DEFAULT_AGE;

        next_state = has_read_terms ? STATE.INIT_ADS : STATE.TERMS_POPUP;
    }
}
