using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void MAIL_ITEM_SHOW_MAIL_ITEM_POPUP(IMAIL_MESSAGE message);

public delegate void MAIL_ITEM_EXPIRED();

/// <summary>A message in the list of the mailbox, and how long it stays there.</summary>
public partial class MAIL_ITEM : Component
{
    public Label subject_label = null!;
    public Label body_label = null!;
    public Label expires_in_header_label = null!;
    public Label expires_in_label = null!;

    /// <summary>Around both, as far as there is an end.</summary>
    public Node expires_in = null!;

    /// <summary>Of the words, where no end stands beside them.</summary>
    public float width_without_end;

    /// <summary>There is something in it to be claimed.</summary>
    public Node gift = null!;
    public string read_anim_name = "Read";
    public string unread_anim_name = "Unread";
    public Animator animator = null!;
    public MAIL_SO mail_so = null!;

    IMAIL_MESSAGE? mail_message;

    /// <summary>Of its message.</summary>
    public string id => mail_message?.id ?? "";

    public static readonly SIGNAL<MAIL_ITEM_SHOW_MAIL_ITEM_POPUP> show_mail_item_popup = new();

    /// <summary>Comes with each second until the list has been made anew.</summary>
    public static readonly SIGNAL<MAIL_ITEM_EXPIRED> mail_item_expired = new();

    public static bool has_expired(IMAIL_MESSAGE message) => get_time_to_expiry(message) <= TimeSpan.Zero;

    /// <returns>None for a message that stays.</returns>
    public static TimeSpan? get_time_to_expiry(IMAIL_MESSAGE message) =>
        message.expires - BASE_UTILITIES.get_local_date_time(BASE_UTILITIES.get_date_time_for_epoch(F2P_UTILITIES.get_server_epoch_using_cached_data()));

    /// <summary>In the largest unit of which there is a whole one.</summary>
    public static string get_expires_localised_string(TimeSpan time, SERIALISABLE_OBJECT_COLLECTION<TIME_DURATION, LocalisedText> texts)
    {
        var (unit, value) = time switch
        {
            { Days: >= 1 } => (TIME_DURATION.DAYS, time.Days),
            { Hours: >= 1 } => (TIME_DURATION.HOURS, time.Hours),
            { Minutes: >= 1 } => (TIME_DURATION.MINUTES, time.Minutes),
            _ => (TIME_DURATION.SECONDS, time.Seconds),
        };

        return string.Format(texts.get_item(unit)!.Text, value);
    }

    public void init(IMAIL_MESSAGE message)
    {
        mail_message = message;
        UTILITIES.play_anim(animator, message.unread ? unread_anim_name : read_anim_name);
        subject_label.Text = message.subject;
        body_label.Text = message.body;
        expires_in_header_label.Text = $"{mail_so.expires_in_localized_string}";
        UTILITIES.set_object_visible(expires_in, message.expires != null);

        if (message.expires == null)
            subject_label.Placement.Width = body_label.Placement.Width = width_without_end;

        UTILITIES.set_object_visible(gift, message.rewards.any && !message.claimed);
        update_expires_time(can_send_expired_event: false);
    }

    public void show_popup()
    {
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(mail_message, "Invalid ptr?"))
            show_mail_item_popup.raise?.Invoke(mail_message);
    }

    protected override void OnEnabled() =>
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, () => update_expires_time(can_send_expired_event: true));

    void update_expires_time(bool can_send_expired_event)
    {
        if (mail_message == null || get_time_to_expiry(mail_message) is not { } time)
            return;

        if (time > TimeSpan.Zero)
            expires_in_label.Text = get_expires_localised_string(time, mail_so.time_duration_localised_strings);
        else if (can_send_expired_event)
            mail_item_expired.raise?.Invoke();
    }
}
