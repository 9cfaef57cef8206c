namespace Kelvo.Game;

/// <remarks>Stars: what they take, and which prowler can have the next one. Pieces pay for them, and cash besides.</remarks>
public partial class PROWLER_COLLECTION_MANAGER
{
    /// <summary>The prowlers whose unlocking the game has already offered by itself since it was started.</summary>
    readonly HashSet<string> prowler_unlock_checked = [];

    PROWLER_LEVELS_AND_STARS_CONTENT? prowler_levels_and_stars_content;

    /// <summary>Each state in which something can be done is one more than the state in which pieces are missing for it.</summary>
    public enum PROWLER_ADVANCE_STATE
    {
        NEED_PIECES_TO_UNLOCK,
        CAN_UNLOCK,
        NEED_PIECES_TO_RANKUP,
        CAN_RANKUP,
        RANK_MAXED,
    }

    /// <summary>What the player can do next with a prowler.</summary>
    public record PROWLER_ADVANCE_INFO(PROWLER_ADVANCE_STATE state, int pieces_required, int pieces_owned, bool can_promote = false)
    {
        public bool has_excess_pieces => state == PROWLER_ADVANCE_STATE.RANK_MAXED && pieces_owned > 0;
    }

    public PROWLER_ADVANCE_INFO get_prowler_advance_info(string id)
    {
        var content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(id);
        var pieces_owned = content.prowler_pieces.IsEmpty
            ? 0
            : int.CreateSaturating(KELVO_SAVE_MANAGER.get().get_subscribed_prowler_pieces(id));

        if (get_prowler(id) is not { } owned)
        {
            var pieces_to_unlock = get_missing_prowler_pieces_required(content.min_stars);

            // What nobody has described yet can't be had either.
            var can_unlock = pieces_to_unlock > 0 && pieces_owned >= pieces_to_unlock;
            return new(
                can_unlock ? PROWLER_ADVANCE_STATE.CAN_UNLOCK : PROWLER_ADVANCE_STATE.NEED_PIECES_TO_UNLOCK, pieces_to_unlock, pieces_owned);
        }

        var stars = Math.Max(0, owned.stars);
        if (stars >= get_max_star_rank())
            return new(PROWLER_ADVANCE_STATE.RANK_MAXED, 0, pieces_owned, owned.can_promote);

        var pieces_required = get_prowler_pieces_required(stars, stars + 1);
        return new(
            pieces_owned >= pieces_required ? PROWLER_ADVANCE_STATE.CAN_RANKUP : PROWLER_ADVANCE_STATE.NEED_PIECES_TO_RANKUP,
            pieces_required,
            pieces_owned,
            owned.can_promote);
    }

    public bool any_prowler_can_rank_up() =>
        collected_prowlers.Exists(prowler => get_prowler_advance_info(prowler.id).state == PROWLER_ADVANCE_STATE.CAN_RANKUP);

    public bool any_prowler_can_be_unlocked() =>
        all_prowler_content.Exists(prowler => get_prowler_advance_info(prowler.Id).state == PROWLER_ADVANCE_STATE.CAN_UNLOCK);

    public bool any_prowler_has_excess_pieces() =>
        collected_prowlers.Exists(prowler => get_prowler_advance_info(prowler.id).has_excess_pieces);

    public bool prowler_unlock_popup_check(string id) => prowler_unlock_checked.Contains(id);

    public void set_prowler_unlock_popup_check(string id) => prowler_unlock_checked.Add(id);

    public void remove_prowler_unlock_popup_check(string id) => prowler_unlock_checked.Remove(id);

    public int get_max_star_rank() => get_star_ranks().get_max_star_rank();

    public int get_prowler_next_star_rank(int current_star_rank) => Math.Min(current_star_rank + 1, get_star_ranks().get_max_star_rank());

    public int get_prowler_pieces_required(int star_rank) => get_star_ranks().get_prowler_pieces_required(star_rank, star_rank);

    public int get_prowler_pieces_required(int current_star_rank, int new_star_rank) =>
        get_star_ranks().get_prowler_rank_up_pieces(current_star_rank, new_star_rank);

    /// <summary>For a prowler that is unlocked with that many stars.</summary>
    public int get_missing_prowler_pieces_required(int star_rank) => get_star_ranks().get_prowler_unlock_pieces(star_rank);

    public long get_prowler_cash_cost(int current_star_rank, int new_star_rank) =>
        get_star_ranks().get_prowler_rank_up_cost(current_star_rank, new_star_rank);

    /// <inheritdoc cref="get_missing_prowler_pieces_required"/>
    public long get_missing_prowler_cash_cost(int star_rank) => get_star_ranks().get_prowler_unlock_cost(star_rank);

    // Before the start has brought the table there are no stars to be had.
    PROWLER_LEVELS_AND_STARS_CONTENT get_star_ranks() => prowler_levels_and_stars_content ?? new();
}
