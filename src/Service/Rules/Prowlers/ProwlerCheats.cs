/*
 * Gives, removes and re-ranks prowlers by id, past the prices and piece counts that ProwlerGrowth
 * asks for. An id that is not in the game content ends in a 404 BackendException, and so does
 * SetRank for a prowler the player does not own.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Prowlers;

/// <summary>For developers: any prowler at any rank, without playing for it.</summary>
sealed class ProwlerCheats(GameContent content, Collection collection, ProwlerGrowth growth)
{
    const int ExcessPieces = 25;

    readonly int highestRank = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>().get_max_star_rank();

    public void Unlock(Account player, string prowlerId)
    {
        var prowler = ContentOf(prowlerId);
        if (player.Items.Find(prowlerId) == null)
            growth.Add(player, prowler);
    }

    /// <summary>Nothing is left of it, so that it can be earned from the beginning.</summary>
    public void Lock(Account player, string prowlerId)
    {
        // The pieces go even when the prowler is not owned, since they are kept in the wallet
        // apart from the item.
        player.Wallet.TakeAll(ContentOf(prowlerId).prowler_pieces.Id);
        if (player.Items.Find(prowlerId) is { } prowler)
            player.Items.Remove(prowler);
    }

    public void SetRank(Account player, string prowlerId, int rank)
    {
        // With min_stars 2 and a highest rank of 6, rank 9 becomes 6 and rank 0 becomes 2.
        var stars = Math.Clamp(rank, ContentOf(prowlerId).min_stars, highestRank);
        if (player.Items.Find(prowlerId) is not { } prowler)
            throw NotFound(prowlerId);

        prowler.Set(PROWLER_CONTENT.STARS_KEY, stars);
        // Red stars may not outnumber stars, a rule that RedStars.Promote also keeps: 4 red stars
        // on a prowler set to 3 stars become 3.
        prowler.Set(PROWLER_CONTENT.RED_STARS_KEY, Math.Min(Collection.RedStarsOf(prowler), stars));
    }

    /// <summary>Only who has all stars has pieces to spare.</summary>
    public void AddExcessPieces(Account player)
    {
        foreach (var prowler in collection.Of(player).Where(each => Collection.StarsOf(each) >= highestRank))
            player.Wallet.Add(collection.ContentOf(prowler).prowler_pieces.Id, ExcessPieces);
    }

    PROWLER_CONTENT ContentOf(string prowlerId) => content.Find<PROWLER_CONTENT>(prowlerId) ?? throw NotFound(prowlerId);

    static BackendException NotFound(string prowlerId) => new(404, BackendException.NotFound, $"there is no prowler \"{prowlerId}\"");
}
