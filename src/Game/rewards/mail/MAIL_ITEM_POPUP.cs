/*
 * Shows one message, its gift and the time it has left. show fills in the texts, builds a tile for
 * each reward and only then sizes the panel, whose height depends on the tiles. Requests leave as
 * the signals mark_mail_as_read and claim_rewards, which MAIL listens to. A timer refreshes the
 * time each second and closes the popup when it has run out.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void MAIL_ITEM_POPUP_MARK_MAIL_AS_READ(IMAIL_MESSAGE message);

/// <param name="completed_callback">Hears whether the rewards are the player's.</param>
public delegate void MAIL_ITEM_POPUP_CLAIM_REWARDS(IMAIL_MESSAGE message, Action<bool> completed_callback);

/// <summary>An open message with what is in its envelope. The mailbox carries out what it asks for.</summary>
public partial class MAIL_ITEM_POPUP : F2P_POPUP
{
    /// <summary>They stand in one row.</summary>
    const int FEW_REWARDS = 3;

    /// <summary>With the claim button: who gets nothing needs none.</summary>
    public Node rewards_container = null!;
    public DYNAMIC_LAYOUT_GRID rewards_content = null!;
    public Label subject_label = null!;
    public Label body_label = null!;
    public Label rewards_label = null!;
    public Label claim_button_label = null!;
    public Label date_label = null!;
    public Label expires_in_label = null!;
    public BASE_BUTTON claim_button = null!;
    public BASE_BUTTON close_button = null!;
    public MAIL_SO mail_so = null!;
    public MAIL_REWARD mail_reward_prefab = null!;

    /// <summary>Grows with what is in the envelope.</summary>
    public Placement panel = null!;
    public Placement rewards_place = null!;
    /// <summary>
    /// The whole height when there is no gift; get_height adds up the others.
    /// </summary>
    public float height_without_rewards;
    public float height_around_rewards;
    public float height_of_claim_button;
    public float height_of_few_rewards;
    public float height_of_many_rewards;

    /// <summary>None before the first one is opened.</summary>
    IMAIL_MESSAGE? mail_message;

    public static readonly SIGNAL<MAIL_ITEM_POPUP_MARK_MAIL_AS_READ> mark_mail_as_read = new();

    public static readonly SIGNAL<MAIL_ITEM_POPUP_CLAIM_REWARDS> claim_rewards = new();

    /// <summary>
    /// Read from the children on each use, so nothing without a MAIL_REWARD may be put among them.
    /// </summary>
    IEnumerable<MAIL_REWARD> tiles => rewards_content.Node.Children.Select(child => child.Get<MAIL_REWARD>()!);

    public void show(IMAIL_MESSAGE new_mail_message)
    {
        mail_message = new_mail_message;
        subject_label.Text = new_mail_message.subject;
        body_label.Text = new_mail_message.body;
        claim_button_label.Text = $"{mail_so.claim_button_localized_string}";
        rewards_label.Text = $"{mail_so.rewards_header_localized_string}";
        // Day, month and year are {0}, {1} and {2}, so each language can order them: "{1}/{0}/{2}"
        // makes 3/5/2024 of 5 March.
        date_label.Text = new_mail_message.sent is { } sent ? string.Format(mail_so.date_localized_string.Text, sent.Day, sent.Month, sent.Year) : "";
        show();
        // A message that is already over does not close the popup while it is being opened; the
        // next tick does.
        update_expires_time(can_close: false);
        update_rewards_container(new_mail_message.rewards);

        // Has to follow update_rewards_container, which sets the height of rewards_place that is
        // read here.
        set_height(get_height(new_mail_message));

        // A claim on the message before may have left both locked, and claim_completed does not
        // unlock them for another message.
        claim_button.Interactable = close_button.Interactable = true;
        UTILITIES.set_object_visible(claim_button, !new_mail_message.claimed);

        if (new_mail_message.claimed)
            show_rewards_as_claimed();

        // What is still to be claimed stays new.
        if (new_mail_message.unread && (new_mail_message.claimed || !new_mail_message.rewards.any))
            mark_mail_as_read.raise?.Invoke(new_mail_message);
    }

    public void close_button_pressed()
    {
        // Locked while a claim is running, so the player cannot close the letter before the answer
        // is there.
        if (close_button.Interactable)
            hide();
    }

    protected override void OnEnabled() =>
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, () => update_expires_time(can_close: true));

    void update_expires_time(bool can_close)
    {
        // The time is null without a message or without an end. Both comparisons below are then
        // false, so the label is empty and the popup stays.
        var time = mail_message == null ? null : MAIL_ITEM.get_time_to_expiry(mail_message);
        expires_in_label.Text = time > TimeSpan.Zero
            ? MAIL_ITEM.get_expires_localised_string(time.Value, mail_so.expires_in_time_duration_localised_strings)
            : "";

        // Does not ask whether close_button is locked, so a message can run out in the middle of a
        // claim; claim_completed checks for that.
        if (can_close && time <= TimeSpan.Zero)
            hide();
    }

    void update_rewards_container(IMAIL_MESSAGE.REWARDS rewards)
    {
        // The tiles of the message before must go first, as they would be counted and announced
        // with the new ones.
        rewards_content.Node.destroy_children();

        foreach (var currency in rewards.currencies)
            create_mail_reward().setup(new ContentRef<CurrencyContent>(currency.symbol), currency.amount);
        // An item carries no amount, so each entry stands for one.
        foreach (var item in rewards.items)
            create_mail_reward().setup(new ContentRef<ItemContent>(item.content_id), amount: 1);

        UTILITIES.set_object_visible(rewards_container, rewards.any);
        // Three tiles still get the low place, four the high one. Only the height changes.
        rewards_place.SizeDelta = rewards_place.SizeDelta with { Y = tiles.Count() > FEW_REWARDS ? height_of_many_rewards : height_of_few_rewards };
        rewards_content.apply_layout_to_fit();
    }

    /// <summary>
    /// With 200 around the rewards, a place of 150 and a button of 80 it is 430, or 350 once
    /// claimed. The panel shrinks to that same height after a claim.
    /// </summary>
    float get_height(IMAIL_MESSAGE message) => message.rewards.any
        ? height_around_rewards + rewards_place.Height + (message.claimed ? 0 : height_of_claim_button)
        : height_without_rewards;

    void set_height(float height) => panel.SizeDelta = panel.SizeDelta with { Y = height };

    MAIL_REWARD create_mail_reward() => UTILITIES.create_instance(mail_reward_prefab, rewards_content.Node);

    /// <summary>
    /// Serves both a message that was claimed earlier and one claimed just now. It leaves the
    /// height alone, which the callers see to.
    /// </summary>
    void show_rewards_as_claimed()
    {
        foreach (var tile in tiles)
            tile.show_as_claimed();

        UTILITIES.hide_object(claim_button);
    }
}
