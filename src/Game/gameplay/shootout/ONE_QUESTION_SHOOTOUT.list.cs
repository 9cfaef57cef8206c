namespace Kelvo.Game;

/// <remarks>Of those that the player owns, first who waits for a challenge, then who comes next; the others follow.</remarks>
public partial class ONE_QUESTION_SHOOTOUT
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.listen(this, show_list);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        tut56_oqs.hide_popup_immediately();
        show_challenge_tutorial = false;
    }

    void show_list()
    {
        // A scene that is looked at by itself knows no prowlers.
        if (!PROWLER_CONTENT_MANAGER.is_valid)
            return;

        tut56_oqs.hide_popup_immediately();
        dynamic_layout_group.Node.destroy_children();

        foreach (var item in get_prowlers())
            UTILITIES.create_instance(item.can_be_challenged ? available_item_prefab : item_prefab, dynamic_layout_group.Node).init(item);

        dynamic_layout_group.apply_layout();
    }

    IEnumerable<OQS_PROWLER_ITEM> get_prowlers()
    {
        var prowlers = PROWLER_COLLECTION_MANAGER.get().get_all_prowler_content()
            .Select(content => new OQS_PROWLER_ITEM(content, PROWLER_ITEM.of(content, prowler_content_so)))
            .ToList();

        if (show_challenge_tutorial && KELVO_CHEAT_MANAGER.active is null or { oqs_day: KELVO_CHEAT_MANAGER.OQS_DAY.OFF, oqs_unlock: false })
            call_last_prowler(prowlers);

        return prowlers
            .OrderByDescending(item => item.prowler.prowler_found)
            .ThenByDescending(item => item.can_be_challenged)
            .ThenByDescending(item => item.day_order)
            .ThenByDescending(item => item.stars)
            .ThenByDescending(item => item.prowler.prowler_power)
            .ThenBy(item => item.content.Id, StringComparer.Ordinal);
    }

    /// <summary>Who has just been told of the shootout is not to wait for days: where nobody is due, the last one stays on.</summary>
    static void call_last_prowler(List<OQS_PROWLER_ITEM> prowlers)
    {
        var owned = prowlers.Where(item => item.prowler.prowler_found).ToArray();

        if (owned.Length == 0 || Array.Exists(owned, item => item.is_of_today))
            return;

        var last = prowlers.IndexOf(owned.MinBy(item => item.day_order)!);
        prowlers[last] = prowlers[last] with { day_order = MAX_DAY_OF_WEEK };
    }

    void show_tutorial()
    {
        if (!TUTORIAL_DATA.can_show_tutorial(tut56_oqs.tutorial_id)
            || F2P_POPUP.any_active_popup
            || TUTORIAL_MANAGER.any_active_popup
            || dynamic_layout_group.Node.GetBelow<OQS_AVAILABLE_ITEM>() is not { } first)
        {
            return;
        }

        tut56_oqs.point_at(first.challenge_button_canvas);
        show_tutorial_popup_delegate.raise?.Invoke(tut56_oqs, null, null, GLOBAL.INVALID_INT);
    }
}
