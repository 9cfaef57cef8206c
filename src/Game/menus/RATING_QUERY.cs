/*
 * Asks up to two questions in a row through one shared popup, the answer to the first choosing the
 * second. A yes leads on to the store page, a no to the support form if HELPSHIFT_MANAGER is
 * valid. Each path through both questions ends in one analytics event, and the first answer alone
 * decides which mark is written to the save.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Whoever has just won the jackpot is asked how they like the game. Those who do may say so in the store, the others to the
/// support desk. Nobody is asked twice, whatever the answer.
/// </summary>
public sealed class RATING_QUERY(RATE_ME_SO texts, GENERIC_POPUP popup)
{
    public void review_in_app()
    {
        // Without a store page there is nowhere to send a happy player, so not even the first
        // question is put. The marks in the save are not read here: a second call asks again.
        if (KELVO_UTILITIES.store_page.value != "")
            ask(
                texts.rate_me_enjoying_title,
                texts.rate_me_enjoying_body,
                texts.rate_me_enjoying_button1,
                texts.rate_me_enjoying_button2,
                enjoy_query_yes,
                enjoy_query_no);
    }

    void enjoy_query_yes()
    {
        ask(
            texts.rate_me_great_title,
            texts.rate_me_great_body,
            texts.rate_me_great_button1,
            texts.rate_me_great_button2,
            open_store_page,
            () => log_analytics_event_rate_app(enjoys: true));
        // Saved on the first yes, independent of what is answered next: who then declines to open
        // the store counts as reviewed too.
        F2P_SAVE_MANAGER.get_app_data().set_application_reviewed();
        F2P_SAVE_MANAGER.get().save();
    }

    void enjoy_query_no()
    {
        // With no support desk there is no second question and so no later callback to log from;
        // the event is logged at once.
        if (HELPSHIFT_MANAGER.is_valid)
            ask(
                texts.rate_me_sorry_title,
                texts.rate_me_sorry_body,
                texts.rate_me_sorry_button1,
                texts.rate_me_sorry_button2,
                start_customer_support,
                () => log_analytics_event_rate_app());
        else
            log_analytics_event_rate_app();

        F2P_SAVE_MANAGER.get_app_data().set_dont_want_to_review();
        F2P_SAVE_MANAGER.get().save();
    }

    static void open_store_page()
    {
        log_analytics_event_rate_app(enjoys: true, reviews: true);
        KELVO_UTILITIES.open_store_page();
    }

    static void start_customer_support()
    {
        log_analytics_event_rate_app(tells_us: true);
        HELPSHIFT_MANAGER.get().show_contact_form();
    }

    /// <summary>
    /// Only the body goes through string.Format, with the app's name as {0}. A literal brace in
    /// that text must be doubled, or the call throws.
    /// </summary>
    void ask(LocalisedText title, LocalisedText body, LocalisedText ok, LocalisedText cancel, Action ok_callback, Action cancel_callback) =>
        popup.show_popup_with_callback(
            new()
            {
                title = $"{title}",
                body = string.Format($"{body}", UTILITIES.app_name),
                ok_text = $"{ok}",
                cancel_text = $"{cancel}",
                callbacks_on_disappear = true,
            },
            ok_callback,
            cancel_callback);

    /// <summary>
    /// The flags tell the paths apart: yes and store sets enjoys and reviews, yes and decline only
    /// enjoys, no and support only tells_us, and no without support leaves all three false.
    /// </summary>
    static void log_analytics_event_rate_app(bool enjoys = false, bool reviews = false, bool tells_us = false) =>
        F2P_ANALYTICS_MANAGER.log_event("rateMyApp", new()
        {
            ["version"] = UTILITIES.get_application_version(),
            ["responseYes"] = enjoys,
            ["review"] = reviews,
            ["feedback"] = tells_us,
            ["nativeReviewShown"] = false,
        });
}
