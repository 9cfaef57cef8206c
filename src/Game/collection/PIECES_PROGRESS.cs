using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Stands beside pieces that were found, and tells how many the player has of those that their prowler takes next.</summary>
public class PIECES_PROGRESS : Component, ISETUP_WITH_DESCRIBABLE
{
    public Label label = null!;

    /// <summary>{0}: found, {1}: needed.</summary>
    public LocalisedText progress_ls = null!;

    public void setup(IDESCRIBABLE_CONTENT? content)
    {
        var (owned, required) = content is PROWLER_PIECE_CONTENT pieces ? count(pieces.prowler.Id) : default;
        Node.SetActive(required > 0);
        progress_ls.Arguments = [owned, required];
        label.Text = progress_ls.Text;
    }

    static (int owned, int required) count(string prowler_id)
    {
        var info = PROWLER_COLLECTION_MANAGER.get().get_prowler_advance_info(prowler_id);
        return (info.pieces_owned, info.pieces_required);
    }
}
