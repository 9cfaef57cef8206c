using Kelvo.Engine.Drawing.Pictures;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void MILESTONE_MANAGER_UPDATE_EVENT_AFTER_CLAIM(EVENT_VIEW event_view);

public delegate void MILESTONE_PROGRESS_POPUP_SHOW_DELEGATE(MILESTONE_PROGRESS_PARAMS options);

/// <param name="milestone_completed">A step has been reached, and not only come nearer.</param>
public sealed record MILESTONE_PROGRESS_PARAMS(string title, string body, bool milestone_completed, Picture? icon);

/// <remarks>The steps of milestones that the player reaches, and what they give.</remarks>
public partial class MILESTONE_MANAGER
{
    const string MILESTONE_COMPLETED = "MILESTONE COMPLETED!";

    /// <summary>How many steps of each milestone the player has been told of since the last calendar.</summary>
    readonly Dictionary<string, int> steps_told = [];

    public static readonly SIGNAL<MILESTONE_PROGRESS_POPUP_SHOW_DELEGATE> show_milestone_progress_popup_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<MILESTONE_MANAGER_UPDATE_EVENT_AFTER_CLAIM> update_event_after_claim = new() { may_go_unheard = true };

    /// <summary>The steps whose reward waits. They are claimed in their order, and all at once.</summary>
    public static int get_num_claimable(EVENT_VIEW view) => Math.Max(0, get_num_earned(view.event_view) - view.stat_json.next_claim_index);

    public static int get_num_earned(TimedEventView view) => view.ScoreRewards.TakeWhile(reward => reward.Earned).Count();

    /// <returns>What the player has got; nothing when another claim was faster.</returns>
    public async Task<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE> claim_event(string event_id)
    {
        var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().milestone_claim_score_rewards, event_id);

        if (reply.views is [var view, ..] && qualified_milestone_content.FindIndex(known => known.id == view.id) is >= 0 and var index)
        {
            qualified_milestone_content[index] = view;
            update_event_after_claim.raise?.Invoke(view);
        }

        return reply;
    }

    /// <returns>Nothing when the board can't be had.</returns>
    public static async Task<MILESTONE_LEADERBOARD_RESPONSE?> get_event_leaderboards(string board_id)
    {
        try
        {
            var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().milestone_leaderboard, board_id, way_on: null);

            if (KELVO_CHEAT_MANAGER.active is { pad_milestone_leaderboards: true })
                pad_boards(reply);

            return reply;
        }
        catch (BackendException error)
        {
            GLOBAL.DEBUG_ERROR($"The board {board_id} can't be shown: {error.Message}");
            return null;
        }
    }

    /// <summary>What was reached while nobody looked is no news any more.</summary>
    void tell_progress(EVENT_VIEW view)
    {
        if (qualified_milestone_content.Find(known => known.id == view.id) is not { } known)
            return;

        var earned = get_num_earned(view.event_view);

        if (earned <= Math.Max(get_num_earned(known.event_view), steps_told.GetValueOrDefault(view.id)))
            return;

        steps_told[view.id] = earned;
        show_milestone_progress_popup_delegate.raise?.Invoke(
            new(get_localised_string_for_event(view, LOCALISATION_SUFFIX_TITLE), MILESTONE_COMPLETED, milestone_completed: true, get_assets(view).icon));
    }
}
