namespace Kelvo.Game;

/// <summary>The player's letters and the announcements to everybody in one list: what is new first.</summary>
public partial class MAIL : MENU_SCREEN_WITH_MENU_BARS
{
    /// <summary>The messages stand below whatever the scene has put there.</summary>
    public Node content = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_group = null!;
    public MOVING_ROWS moving_rows = null!;
    public MAIL_ITEM mail_item_prefab = null!;
    public Node no_messages_prompt = null!;

    MAIL_ITEM_POPUP? mail_item_popup;

    /// <summary>Once a letter has been read, all stay where they are until the player comes again.</summary>
    bool keeps_order;

    bool is_reading => mail_item_popup is { is_popup_active: true };

    IEnumerable<MAIL_ITEM> mail_items => content.Children.Select(child => child.Get<MAIL_ITEM>()).OfType<MAIL_ITEM>();

    /// <summary>All that have not expired.</summary>
    public static IEnumerable<IMAIL_MESSAGE> get_messages() => get_mail_messages().Concat(get_announcements()).Where(message => message.should_be_displayed());

    /// <summary>Each time that the menus lead here.</summary>
    public void init(MAIL_ITEM_POPUP new_mail_item_popup, DAILY_REWARDS_POPUP new_daily_rewards_popup) =>
        (mail_item_popup, daily_rewards_popup) = (new_mail_item_popup, new_daily_rewards_popup);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        show_daily_rewards_banner();

        // Both are heard at once when they are known, so the list is there as the screen opens.
        BACKEND_MANAGER.mail_updated_delegate.listen(this, update_mail_items);
        BACKEND_MANAGER.announcement_updated_delegate.listen(this, _ => update_mail_items());
        MAIL_ITEM.show_mail_item_popup.listen(this, message => mail_item_popup?.show(message));
        MAIL_ITEM.mail_item_expired.listen(this, update_mail_items);
        MAIL_ITEM_POPUP.mark_mail_as_read.listen(this, mark_mail_as_read);
        MAIL_ITEM_POPUP.claim_rewards.listen(this, claim_mail_rewards);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        keeps_order = false;
        remove_mail_items();
    }

    void update_mail_items()
    {
        if (!IsActiveAndEnabled)
            return;

        keeps_order |= is_reading;
        var old_ids = mail_items.Select(item => item.id).ToList();
        var old_places = mail_items.DistinctBy(item => item.id).ToDictionary(item => item.id, item => item.Placement.ScenePosition);
        var messages = get_messages().ToList();
        messages.Sort(compare_messages);
        remove_mail_items();

        foreach (var message in keeps_order ? messages.OrderBy(message => old_ids.IndexOf(message.id)) : messages.AsEnumerable())
            UTILITIES.create_instance(mail_item_prefab, content).init(message);

        dynamic_layout_group.force_update();
        moving_rows.show_move(mail_items.Select(item => ((Component)item, item.id)), old_places);
        UTILITIES.set_object_visible(no_messages_prompt, !mail_items.Any());
    }

    void remove_mail_items()
    {
        foreach (var item in mail_items.ToArray())
            item.Node.Destroy();
    }

    static IEnumerable<IMAIL_MESSAGE> get_mail_messages() => BACKEND_MANAGER.get().mail_messages.Select(message => new MAIL_MESSAGE(message));

    static IEnumerable<IMAIL_MESSAGE> get_announcements() =>
        BACKEND_MANAGER.get().announcement_query_response?.Announcements.Select(announcement => new ANNOUNCEMENT(announcement)) ?? [];

    /// <summary>The unread first, then the newest; what has no date is always new.</summary>
    static int compare_messages(IMAIL_MESSAGE lhs, IMAIL_MESSAGE rhs)
    {
        if (lhs.unread != rhs.unread)
            return lhs.unread ? -1 : 1;

        return lhs.sent == null && rhs.sent == null
            ? string.Compare(lhs.id, rhs.id, StringComparison.CurrentCulture)
            : (rhs.sent ?? DateTime.MaxValue).CompareTo(lhs.sent ?? DateTime.MaxValue);
    }
}
