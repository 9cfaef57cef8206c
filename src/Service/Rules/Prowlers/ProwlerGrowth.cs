/*
 * Unlocks prowlers, raises their stars and levels, and turns spare pieces into another currency.
 * Unlock, RankUp and LevelUp follow one path: check the request, check with Has that pieces or
 * prowler XP suffice, take the cash, take the rest, then write to the item. A refusal therefore
 * leaves wallet and item as they were. Add writes the starting state of a new prowler and collects
 * the red star slots that RedStars kept waiting for it.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Prowlers;

/// <summary>Prowlers are put together from pieces, gain stars by more pieces, and levels by experience.</summary>
sealed class ProwlerGrowth(GameContent content, Progress progress, Collection collection, RedStars redStars)
{
    readonly PROWLER_LEVELS_AND_STARS_CONTENT stars = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>();
    readonly XP_LEVELS_CONTENT levels = content.The<XP_LEVELS_CONTENT>();

    public PROWLER_UNLOCK_RESPONSE Unlock(Account player, string prowlerId)
    {
        if (content.Find<PROWLER_CONTENT>(prowlerId) is not { } prowler)
            return new() { code = PROWLER_UNLOCK_RESPONSE_CODE.BACKEND_UPDATE_INVENTORY_ERROR };
        if (player.Items.Find(prowlerId) != null)
            return new() { code = PROWLER_UNLOCK_RESPONSE_CODE.PROWLER_ALREADY_EXISTS };

        var pieces = stars.get_prowler_unlock_pieces(prowler.min_stars);
        var cash = stars.get_prowler_unlock_cost(prowler.min_stars);
        if (!player.Wallet.Has(prowler.prowler_pieces.Id, pieces))
            return new() { code = PROWLER_UNLOCK_RESPONSE_CODE.NOT_ENOUGH_PIECES };
        if (!player.Wallet.TryTake(CURRENCIES.CASH_ID, cash))
            return new() { code = PROWLER_UNLOCK_RESPONSE_CODE.NOT_ENOUGH_CASH };

        // Has was asked above, so this take cannot fall short and its result is not looked at.
        // Taking the pieces before the cash would lose them whenever the cash is missing.
        player.Wallet.TryTake(prowler.prowler_pieces.Id, pieces);
        Add(player, prowler);
        return new();
    }

    public PROWLER_RANKUP_RESPONSE RankUp(Account player, PROWLER_RANKUP_PARAMETERS parameters)
    {
        if (Find(player, parameters.prowler_id) is not { } prowler)
            return new() { code = PROWLER_RANKUP_RESPONSE_CODE.PROWLER_NOT_FOUND };

        var rank = Collection.StarsOf(prowler);
        // The request names the rank that the game believes in. Sent twice from 3 stars, it raises
        // the prowler to 4 once, and the second is refused because 3 is no longer the rank.
        if (rank != parameters.prowler_star_rank || rank >= stars.get_max_star_rank())
            return new() { code = PROWLER_RANKUP_RESPONSE_CODE.BACKEND_UPDATE_INVENTORY_ERROR };

        var piecesId = collection.ContentOf(prowler).prowler_pieces.Id;
        var next = stars.get_star_rank(rank + 1);
        if (!player.Wallet.Has(piecesId, next.pieces_required))
            return new() { code = PROWLER_RANKUP_RESPONSE_CODE.NOT_ENOUGH_PIECES };
        if (!player.Wallet.TryTake(CURRENCIES.CASH_ID, next.cash_required))
            return new() { code = PROWLER_RANKUP_RESPONSE_CODE.NOT_ENOUGH_CASH };

        player.Wallet.TryTake(piecesId, next.pieces_required);
        prowler.Set(PROWLER_CONTENT.STARS_KEY, rank + 1);
        player.Records.Get<Deeds>().StarsAdded++;

        var red = Collection.RedStarsOf(prowler);
        return new() { old_red_stars = red, new_red_stars = red };
    }

    public PROWLER_LEVELUP_RESPONSE LevelUp(Account player, PROWLER_LEVEL_UP_PARAMETERS parameters)
    {
        if (Find(player, parameters.prowler_id) is not { } prowler)
            return new() { code = PROWLER_LEVELUP_RESPONSE_CODE.PROWLER_NOT_FOUND };

        var level = Collection.LevelOf(prowler);
        // The player's own level is the ceiling. With the player at 12 and the prowler at 10,
        // levels 11 and 12 pass, 10 and 13 are refused.
        if (parameters.new_level <= level || parameters.new_level > progress.LevelOf(player))
            return new() { code = PROWLER_LEVELUP_RESPONSE_CODE.BACKEND_UPDATE_INVENTORY_ERROR };

        var xp = levels.xp_for_levels(level, parameters.new_level);
        if (!player.Wallet.Has(CURRENCIES.PROWLER_XP_ID, xp))
            return new() { code = PROWLER_LEVELUP_RESPONSE_CODE.NOT_ENOUGH_XP };
        if (!player.Wallet.TryTake(CURRENCIES.CASH_ID, levels.cost_for_levels(level, parameters.new_level)))
            return new() { code = PROWLER_LEVELUP_RESPONSE_CODE.NOT_ENOUGH_CASH };

        player.Wallet.TryTake(CURRENCIES.PROWLER_XP_ID, xp);
        prowler.Set(PROWLER_CONTENT.LEVEL_KEY, parameters.new_level);
        // One request can span several levels: from 10 to 12 counts as 2.
        player.Records.Get<Deeds>().LevelsAdded += parameters.new_level - level;
        return new();
    }

    /// <summary>The player has at least half of what the levels cost. The rest can still be got.</summary>
    public bool IsWithinReach(Account player, Item prowler, int newLevel)
    {
        var level = Collection.LevelOf(prowler);
        // For levels that cost 500 XP and 2000 cash, 250 and 1000 are enough here, while LevelUp
        // asks for the full amounts.
        return player.Wallet.Has(CURRENCIES.PROWLER_XP_ID, levels.xp_for_levels(level, newLevel) / 2)
            && player.Wallet.Has(CURRENCIES.CASH_ID, levels.cost_for_levels(level, newLevel) / 2);
    }

    /// <summary>Pieces of a prowler that has all its stars are worth other coins.</summary>
    public GENERIC_RESPONSE ConvertExcessPieces(Account player)
    {
        var conversion = content.The<EXCESS_PIECE_CONVERSION_CONTENT>();
        foreach (var prowler in collection.Of(player).Where(each => Collection.StarsOf(each) >= stars.get_max_star_rank()))
        {
            var pieces = player.Wallet.TakeAll(collection.ContentOf(prowler).prowler_pieces.Id);
            // TakeAll has emptied the balance, so a second call converts nothing more. 30 pieces
            // at a multiplier of 2 become 60.
            player.Wallet.Add(conversion.conversion_currency.Id, pieces * conversion.conversion_multiplier);
        }
        return new();
    }

    /// <summary>A new one, as it comes out of its pieces.</summary>
    public void Add(Account player, PROWLER_CONTENT prowler)
    {
        // Nothing here looks for an existing item, so the caller has to, as Unlock does.
        var item = player.Items.Add(prowler.Id);
        item.Set(PROWLER_CONTENT.LEVEL_KEY, PROWLER_CONTENT.DEFAULT_LEVEL_STRING);
        item.Set(PROWLER_CONTENT.STARS_KEY, prowler.min_stars);
        item.Set(PROWLER_CONTENT.RED_STARS_KEY, 0);
        // This removes the item the slots waited on, so they count once; from then on RedStars.Add
        // finds the prowler itself and puts slots there. It needs exactly one RED_STAR_CONTENT for
        // the prowler, as Single throws otherwise.
        item.Set(PROWLER_CONTENT.EMPTY_RED_STARS_KEY, redStars.TakeWaitingSlots(player, prowler.Id));
        item.Set(PROWLER_CONTENT.OQS_CHALLENGED_KEY, PROWLER_CONTENT.FALSE_STRING);
        item.Set(PROWLER_CONTENT.OQS_RESET_EPOCH_KEY, 0);
        item.Set(PROWLER_CONTENT.OQS_ACTIVE_SUBJECT_KEY, PROWLER_CONTENT.OQS_INVALID_STRING);
        item.Set(PROWLER_CONTENT.OQS_LAST_USED_SUBJECT_0_KEY, PROWLER_CONTENT.OQS_INVALID_STRING);
        item.Set(PROWLER_CONTENT.OQS_LAST_USED_SUBJECT_1_KEY, PROWLER_CONTENT.OQS_INVALID_STRING);
    }

    /// <summary>
    /// Items also hold things that are not prowlers, such as the cash builder round, so an id from
    /// a request has to be a prowler's before it is looked up.
    /// </summary>
    static Item? Find(Account player, string prowlerId) =>
        PROWLER_CONTENT.is_prowler_content(prowlerId) ? player.Items.Find(prowlerId) : null;
}
