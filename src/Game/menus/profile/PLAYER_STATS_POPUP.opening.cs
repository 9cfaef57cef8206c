using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void PLAYER_STATS_POPUP_SHOW_TUTORIAL_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>Whom it shows. What there is to tell of other players, the server knows.</remarks>
public partial class PLAYER_STATS_POPUP
{
    const string MISSING_NAME = "* * *";

    public PROFILE profile_object = null!;

    /// <summary>The name of whoever plays here can be written; those of others can only be read.</summary>
    public Node own_name = null!;
    public TextField player_name_input_field = null!;

    /// <summary>Says so while no further letter fits.</summary>
    public Label name_is_full = null!;
    public LocalisedText name_is_full_ls = null!;
    public TUTORIAL_POPUP tut53_change_name = null!;

    /// <summary>The player who was asked for last: answers about others come too late.</summary>
    long shown_player_id;

    public static readonly SIGNAL<PLAYER_STATS_POPUP_SHOW_TUTORIAL_DELEGATE> show_tutorial_popup_delegate = new();

    static PLAYER_INFO own_info => F2P_SAVE_MANAGER.get().user_data.single_player_info;

    /// <summary>For whoever plays here.</summary>
    public void show_current_player_stats_popup(Action? closed = null)
    {
        if (is_popup_active)
            return;

        finished_callback = closed;
        open(BACKEND_MANAGER.get().get_user_id() ?? GLOBAL.INVALID_LONG, own_info.local_name, own_info.profile_picture_url, is_own: true);
        show_stats(
            get_own_stats(),
            PROWLER_COLLECTION_MANAGER.get().get_all_prowler_content()
                .Select(content => PROWLER_ITEM.of(content, prowler_content_so))
                .Where(prowler => prowler.prowler_found));

        if (TUTORIAL_DATA.can_show_tutorial(tut53_change_name.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut53_change_name, null, null, GLOBAL.INVALID_INT);
    }

    /// <summary>For anybody on a board. Whoever plays here finds their new name there when they come back to it.</summary>
    public void show_specific_player_stats_popup(LEADERBOARD_DATA player)
    {
        if (player.is_player)
            show_current_player_stats_popup(closed: LEADERBOARDS_MANAGER.get().request_leaderboard_data);
        else
            show_remote_player_stats_popup(player.user_id, player.player_name, player.image_url, player.level);
    }

    /// <summary>For anybody else, such as the players on a board. What is known of them already can be read at once.</summary>
    public void show_remote_player_stats_popup(long player_id, string player_name, string image_url, int level)
    {
        if (is_popup_active)
            return;

        open(player_id, player_name == "" ? MISSING_NAME : player_name, image_url, is_own: false);
        show_level(level);
        league.show_league(USER_DATA.NEVER_PLAYED_TIER);
        set_waiting(true);
        World.MainThread.Forget(fetch_stats(player_id));
    }

    /// <summary>Blanks are no name: then the old one stays.</summary>
    public static void save_changed_name(string name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return;

        own_info.local_name = name.Trim();
        F2P_SAVE_MANAGER.get().save();
    }

    /// <summary>The pen leads into the name.</summary>
    public void edit_button_pressed() => World.Input.Focus.MoveTo(player_name_input_field.Node);

    public void name_typed(string name)
    {
        name_is_full.Text = string.Format($"{name_is_full_ls}", player_name_input_field.CharacterLimit);
        UTILITIES.set_object_visible(name_is_full, name.Length >= player_name_input_field.CharacterLimit);
    }

    /// <summary>It leads out of the name first.</summary>
    public void back_key_pressed()
    {
        if (player_name_input_field.IsEditing)
            World.Input.Focus.MoveTo(null);
        else
            ok_button_pressed();
    }

    /// <summary>The player has left the field.</summary>
    public void update_player_name(string name)
    {
        save_changed_name(name);
        UTILITIES.hide_object(name_is_full);
        player_name_input_field.SetWithoutTelling(own_info.local_name);
    }

    // What has been typed counts, in whatever way the popup is left.
    public override void hide()
    {
        World.Input.Focus.MoveTo(null);
        base.hide();
    }

    void open(long player_id, string name, string image_url, bool is_own)
    {
        shown_player_id = player_id;
        show();
        profile_object.update_profile_details(is_own ? "" : name, image_url);
        player_name_input_field.SetWithoutTelling(name);
        UTILITIES.set_object_visible(own_name, is_own);
    }

    static PLAYER_STATS get_own_stats()
    {
        var user_data = F2P_SAVE_MANAGER.get().user_data;
        return new()
        {
            player_level = KELVO_SAVE_MANAGER.get().player_level,
            tier = user_data.tier,
            total_cash_won = user_data.all_time_score,
            biggest_cash_builder_won = user_data.cash_builder_max_win,
            biggest_individual_prowle_won = user_data.individual_prowle_max_win,
            biggest_final_prowle_won = user_data.final_prowle_max_win,
            player_categories = user_data.user_category_stats,
        };
    }

    async Task fetch_stats(long player_id)
    {
        try
        {
            var reply = await RETRY_ENDPOINT.call(() => new KelvoMicroserviceClient().get_player_stats(player_id), "get_player_stats");

            if (!IsAlive || !is_popup_active || player_id != shown_player_id)
                return;

            if (reply.code == PLAYER_STATS_RESPONSE_CODE.SUCCESS)
                show_stats(reply.player_stats, reply.player_stats.prowler_collection_list.Select(prowler => PROWLER_ITEM.of(prowler, prowler_content_so)).OfType<PROWLER_ITEM>());
            else
                hide();
        }
        catch (Exception error)
        {
            // The player has been told.
            GLOBAL.DEBUG_ERROR($"Error getting player stats: {error.Message}");

            if (IsAlive && player_id == shown_player_id)
                hide();
        }
    }
}
