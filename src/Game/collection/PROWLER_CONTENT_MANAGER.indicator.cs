using static Kelvo.Game.PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE;

namespace Kelvo.Game;

public partial class PROWLER_CONTENT_MANAGER
{
    // It outlives the menus, so that badges have it as soon as they are shown.
    static readonly SHARED<int> collection_indicator_value = new();

    public delegate void INDICATOR_CHANGE_DELEGATE(int count);

    public static readonly SIGNAL<INDICATOR_CHANGE_DELEGATE> indicator_changed = new() { may_go_unheard = true };

    public static int get_collection_indicator_value() => collection_indicator_value.value;

    /// <summary>
    /// Counts the prowlers that can be unlocked, ranked up or promoted. All pieces that are no longer needed count as one
    /// more thing to do.
    /// </summary>
    public void check_prowlers_can_rank_up_or_unlock()
    {
        var infos = prowler_contents.Keys.Select(PROWLER_COLLECTION_MANAGER.get().get_prowler_advance_info).ToList();
        var count = infos.Count(info => info.state is CAN_UNLOCK or CAN_RANKUP || info.can_promote);

        if (infos.Exists(info => info.has_excess_pieces))
            count++;

        if (count == collection_indicator_value.value)
            return;

        collection_indicator_value.value = count;
        indicator_changed.raise?.Invoke(count);
    }

    static void recount() => get().check_prowlers_can_rank_up_or_unlock();
}
