/*
 * Answers a request for a player's statistics by user id. The account book is asked first, and an
 * id that it does not have goes on to the rival profiles; when neither knows it, the reply carries
 * no stats. For an account, the totals come from its standing, its Deeds record and one list of
 * its prowlers, and the private Show turns each prowler of that list into an entry.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Rules.Leagues;
using Kelvo.Service.Rules.Prowlers;

namespace Kelvo.Service.Rules;

/// <summary>What one player can learn about another, or about themselves.</summary>
sealed class Profile(AccountBook accounts, Progress progress, Collection collection, RivalProfiles rivals)
{
    public PLAYER_STATS_RESPONSE Show(Account player, long userId)
    {
        if (accounts.Find(userId) is not { } shown)
            return rivals.Find(player, userId) is { } rival ? new() { code = PLAYER_STATS_RESPONSE_CODE.SUCCESS, player_stats = rival } : new();

        var deeds = shown.Records.Get<Deeds>();
        var prowlers = collection.Of(shown);
        // One sum of PowerOf goes into both power totals of the reply, so with prowlers of 120 and
        // 80 both say 200.
        var power = prowlers.Sum(collection.PowerOf);
        return new PLAYER_STATS_RESPONSE
        {
            code = PLAYER_STATS_RESPONSE_CODE.SUCCESS,
            player_stats = new PLAYER_STATS
            {
                player_id = shown.Id,
                player_level = progress.LevelOf(shown),
                tier = shown.Document.Standing.Tier,
                total_prowler_power = power,
                total_collection_power = power,
                total_prowlers_owned = prowlers.Count,
                prowlers_at_max_stars = prowlers.Count(prowler => Collection.StarsOf(prowler) == PROWLER_CONTENT.PROWLER_MAX_STARS),
                total_cash_won = shown.Document.Standing.AllTimeScore,
                biggest_cash_builder_won = deeds.BiggestCashBuilder,
                biggest_individual_prowle_won = deeds.BiggestHeadToHead,
                biggest_final_prowle_won = deeds.BiggestFinal,
                player_categories = shown.Document.Content.user_category_stats,
                prowler_collection_list = [.. prowlers.Select(prowler => Show(shown, prowler))],
            },
        };
    }

    /// <summary>
    /// Pieces are not kept on the prowler: they are a balance in the owner's wallet under the id of
    /// its pieces, so the owner has to come along with the item.
    /// </summary>
    PROWLER_INFO Show(Account owner, Item prowler)
    {
        var content = collection.ContentOf(prowler);
        return new PROWLER_INFO
        {
            id = prowler.Content,
            image_prefix = content.image_prefix,
            piece_ref = content.prowler_pieces.Id,
            pieces = (int)owner.Wallet[content.prowler_pieces.Id],
            stars = Collection.StarsOf(prowler),
            red_stars = Collection.RedStarsOf(prowler),
            level = Collection.LevelOf(prowler),
        };
    }
}
