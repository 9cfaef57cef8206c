/*
 * Turns the prowler's id into the id of its pieces currency and asks the wallet for that amount,
 * reporting an error when there is none.
 */
namespace Kelvo.Game;

public partial class KELVO_SAVE_MANAGER
{
    /// <summary>INVALID_INT for a prowler without pieces of its own.</summary>
    public long get_subscribed_prowler_pieces(string prowler_id)
    {
        var amount = WALLET.find_amount(PROWLER_CONTENT_MANAGER.get().get_prowler_pieces_id(prowler_id));
        GLOBAL.ASSERT_MESSAGE(amount != null, $"ERROR: get_subscribed_prowler_pieces prowler entry not found for Prowler Id: {prowler_id}");
        return amount ?? GLOBAL.INVALID_INT;
    }
}
