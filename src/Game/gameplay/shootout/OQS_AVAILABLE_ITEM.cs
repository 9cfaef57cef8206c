/*
 * Shows a prowler that can be challenged today and turns a press into the data for a round. init
 * in the base class calls show_state, which reads the used and active subjects into two fields;
 * raise_challenge builds on those, so init has to come before a press. The countdown runs apart
 * from this, on a one-second signal that OnEnabled subscribes to.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void OQS_ITEM_CHALLENGE_BUTTON_PRESSED_DELEGATE(OQS_DATA_FOR_GAME oqs_data_for_game);

/// <summary>A prowler that waits for its question, until midnight.</summary>
public class OQS_AVAILABLE_ITEM : OQS_ITEM
{
    public Label prowler_level = null!;
    public Label prowler_power = null!;
    public LocalisedText level_format_ls = null!;
    public Label time_left = null!;
    public BASE_BUTTON challenge_button = null!;
    public Canvas challenge_button_canvas = null!;

    public static readonly SIGNAL<OQS_ITEM_CHALLENGE_BUTTON_PRESSED_DELEGATE> oqs_item_challenge_button_pressed_delegate = new();

    string last_active_subject = "";
    string[] last_used_subjects = [];

    string[] subjects => [.. oqs_prowler_item.content.subjects.Select(subject => subject.ToString())];

    public void challenge_button_pressed() => World.MainThread.Forget(challenge());

    async Task challenge()
    {
        // Off before the await, so that a second press cannot start another challenge during the
        // sending. It comes back on here only if the sending fails.
        challenge_button.Enabled = false;

        try
        {
            // The start of a round ends the one before.
            await ROUND_RESULT.send_kept();
        }
        catch
        {
            challenge_button.Enabled = true;
            throw;
        }

        // The list destroys its items when it is rebuilt, which can happen during the await; then
        // no round begins.
        if (IsActiveAndEnabled)
            raise_challenge();
    }

    /// <summary>
    /// Both subject calls get today's subject apart from the used list. With subjects A, B, C, used
    /// [A, B], today C and nothing taken, next is A in 19 of 29 cases, otherwise B, and
    /// previous_subjects becomes [B, C].
    /// </summary>
    void raise_challenge() =>
        oqs_item_challenge_button_pressed_delegate.raise?.Invoke(new(
            active_prowler_id: oqs_prowler_item.content.Id,
            reward_amount: oqs_prowler_item.current_reward,
            reward_currency: oqs_prowler_item.reward_currency,
            active_subject: last_active_subject,
            next_subject: OQS_SUBJECTS.select_next_challenge_category(subjects, last_active_subject, last_used_subjects, get_subjects_of_others()),
            previous_subjects: OQS_SUBJECTS.add_used_subject(last_used_subjects, last_active_subject),
            prowler_stars: oqs_prowler_item.stars,
            prowler_level: oqs_prowler_item.prowler.prowler_level));

    protected override void OnEnabled()
    {
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, show_time_left);
        show_time_left();
    }

    protected override void show_state()
    {
        var id = oqs_prowler_item.content.Id;
        last_used_subjects = COLLECTED_PROWLER.get_prowler_used_subject(id);
        last_active_subject = COLLECTED_PROWLER.get_prowler_active_subject(id);

        // A stored subject that the prowler does not have gives way to the day's: with three
        // subjects, day 20000 gives 20000 % 3 = 2, the third. Without this the index below would
        // be -1 and throw.
        if (!subjects.Contains(last_active_subject))
            last_active_subject = OQS_SUBJECTS.select_challenge_category(subjects);

        var subject = oqs_prowler_item.content.subjects[Array.IndexOf(subjects, last_active_subject)];
        next_available_desc.Text = $"{QUESTIONS_STYLE.SUBJECT_DISPLAYED_STRINGS[(int)subject]} {one_question_shootout_so.oqs_category_question_text_ls}";
        level_format_ls.Arguments = [oqs_prowler_item.prowler.prowler_level];
        prowler_level.Text = level_format_ls.Text;
        prowler_power.Text = string.Format(PROWLER_CARD.POWER_FORMAT, oqs_prowler_item.prowler.prowler_power);
    }

    void show_time_left() => time_left.Text = UTILITIES.get_friendly_time_left_label(ACHIEVEMENT_MANAGER.seconds_to_daily_goal_reset());

    /// <summary>
    /// Passed on as taken, so that the next subject differs from theirs where one is left; if none
    /// is, today's is asked again.
    /// </summary>
    IEnumerable<string> get_subjects_of_others() => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers()
        .Where(other => other.id != oqs_prowler_item.content.Id && other.challenged && ONE_QUESTION_SHOOTOUT.is_of_today(other))
        .Select(other => COLLECTED_PROWLER.get_prowler_active_subject(other.id));
}

/// <summary>What the player has chosen to play for, and what about.</summary>
/// <param name="previous_subjects">The last two with this one, the older one first.</param>
public sealed record OQS_DATA_FOR_GAME(
    string active_prowler_id,
    int reward_amount,
    ContentRef<CurrencyContent> reward_currency,
    string active_subject,
    string next_subject,
    string[] previous_subjects,
    int prowler_stars,
    int prowler_level);
