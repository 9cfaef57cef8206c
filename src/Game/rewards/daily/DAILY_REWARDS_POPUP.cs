/*
 * Takes the player from opening the daily rewards to whatever follows them. show pauses inventory
 * updates, fetches a new reply or uses the kept one, and makes a tab for each calendar; choosing a
 * tab fills the page. Collecting adds the reward to the cached inventory by hand, and closing does
 * so for what is left, waits for the payment and resumes the updates. The close button's
 * Interactable also serves as the sign that nothing is under way: presses and the refresh check
 * it. A calendar's just_claimed marks a reward not yet counted.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;

namespace Kelvo.Game;

public delegate void DAILY_REWARDS_SHOW_PLAYER_LEVEL_UP_POPUP(int new_level, int old_level);

/// <summary>A present for each day on which the player comes. What has not been collected is when the popup closes.</summary>
public partial class DAILY_REWARDS_POPUP : F2P_POPUP
{
    public Node root_container = null!;
    public Node loading_icon = null!;
    public BASE_BUTTON collect_button = null!;
    public Label collect_button_label = null!;
    public LocalisedText collect_string = null!;
    public LocalisedText collected_string = null!;
    public BASE_BUTTON close_button = null!;

    // Of the chosen calendar.
    public Label calendar_title_label = null!;
    public Label calendar_description_label = null!;
    public Node time_container = null!;
    public Label expiry_time_remaining_label = null!;
    public Node days_viewport = null!;
    public Node days_content = null!;
    public DAILY_REWARDS_DAY day_prefab = null!;

    /// <summary>Seen when there are several calendars; the days make room for it.</summary>
    public Node tabs_container = null!;
    public Node tabs_viewport = null!;
    public Node tabs_content = null!;
    public ToggleGroup tab_toggle_group = null!;
    public DAILY_REWARDS_POPUP_TAB tab_prefab = null!;

    DAILY_REWARDS_DAYS days = null!;
    /// <summary>
    /// Null from the rebuilding of the tabs until one is chosen, and it stays null when there are
    /// no calendars.
    /// </summary>
    DAILY_REWARDS_POPUP_TAB? current_tab;
    /// <summary>
    /// Set only when show pays out a kept reply; fetch_from_server awaits its own payment.
    /// </summary>
    Task? award_rewards_task;
    Action? done_callback;
    int player_level_before_collecting;
    /// <summary>
    /// Measured once, so that show_calendars can subtract from it each time without the height
    /// shrinking further.
    /// </summary>
    float full_height_of_days;
    bool refresh_required;
    /// <summary>
    /// Pairs each pause with one resume, and tells OnDestroyed whether the popup went away
    /// half-way.
    /// </summary>
    bool has_paused_inventory;

    /// <summary>What has been collected has brought a new level.</summary>
    public static readonly SIGNAL<DAILY_REWARDS_SHOW_PLAYER_LEVEL_UP_POPUP> show_player_level_up_popup = new();

    IEnumerable<DAILY_REWARDS_POPUP_TAB> tabs => tabs_content.Children.Select(child => child.Get<DAILY_REWARDS_POPUP_TAB>()!);

    public void show_what_waits()
    {
        if (has_awards_to_collect())
            show(done: null);
    }

    /// <param name="done">Called when the popup has gone, unless a new level takes the player elsewhere.</param>
    public void show(Action? done)
    {
        // Added before the check below, so a caller who comes while the popup is open is also
        // called back.
        done_callback += done;

        if (is_popup_active)
            return;

        show();
        // From here on rewards reach the cached inventory through
        // add_unclaimed_reward_to_cached_inventory, so that they arrive at the press and not
        // before it.
        BACKEND_MANAGER.get().pause_inventory_subscription_updates();
        has_paused_inventory = true;
        player_level_before_collecting = KELVO_SAVE_MANAGER.get().player_level;
        prowler_pieces_awarded.Clear();

        if (should_claim_daily_rewards())
        {
            World.MainThread.Forget(fetch_from_server());
            return;
        }

        // Not awaited here: the calendars show at once, and close waits for the payment.
        if (has_awards_to_collect())
            award_rewards_task = award_rewards_async();

        show_loading(false);
        show_calendars();
    }

    public void collect_button_pressed()
    {
        // The close button is asked because it is off while something is loading, being collected
        // or closing.
        if (close_button.Interactable && current_tab is { calendar.just_claimed: true })
            World.MainThread.Forget(collect_and_go_on());
    }

    public void close_button_pressed()
    {
        if (close_button.Interactable)
            World.MainThread.Forget(close());
    }

    /// <summary>
    /// Has an effect only while the popup is open; the next tick of the timer then fetches again.
    /// </summary>
    [Cheat("Fake Daily Goals Reset")]
    public void cheat_fake_daily_goals_reset() => refresh_required = is_popup_active;

    protected override void OnCreated()
    {
        base.OnCreated();
        days = new(days_content, day_prefab);
        // The prowler popup follows once this one is hidden, so its closing has to be heard then
        // too.
        PROWLER_READY_POPUP.prowle_ready_popup_closed_delegate.listen_always(this, on_prowler_ready_popup_closed);
        full_height_of_days = days_viewport.Placement.Height;
    }

    protected override void OnEnabled()
    {
        DAILY_REWARDS_POPUP_TAB.tab_selected.listen(this, tab_selected);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, on_one_second_timer_triggered);
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.listen(this, on_daily_goals_reset);
    }

    // What was on show has been paid, or still waits at the service, which knows best.
    protected override void OnDestroyed()
    {
        if (!has_paused_inventory)
            return;

        // With no kept reply should_claim_daily_rewards no longer goes by the date, and the next
        // opening asks the service.
        GAMEPLAY_DATA.daily_rewards_response.value = null;
        resume_inventory();
    }

    void resume_inventory()
    {
        if (has_paused_inventory)
            BACKEND_MANAGER.get().resume_inventory_subscription_updates();

        has_paused_inventory = false;
    }

    async Task fetch_from_server()
    {
        // Cleared before the waiting starts, so a reset that comes during the call is kept for a
        // later tick.
        refresh_required = false;
        show_loading(true);

        try
        {
            // A refused claim is only logged and the payment is still asked for; an exception
            // skips it but still passes through the finally.
            await claim_daily_rewards_async();
            await award_rewards_async();
        }
        finally
        {
            // Without an answer, of which the player has been told, there is what was there before.
            if (IsAlive)
            {
                show_loading(false);
                show_calendars();
            }
        }
    }

    void show_loading(bool is_loading)
    {
        close_button.Interactable = !is_loading;
        // Off in both cases: tab_selected turns it on if the chosen calendar has something to
        // collect.
        collect_button.Interactable = false;
        root_container.SetActive(!is_loading);
        loading_icon.SetActive(is_loading);
    }

    void show_calendars()
    {
        tabs_content.destroy_children();
        current_tab = null;

        foreach (var calendar in GAMEPLAY_DATA.daily_rewards_response.value?.calendars ?? [])
            UTILITIES.create_instance(tab_prefab, tabs_content).init(calendar, tab_toggle_group);

        tabs_container.SetActive(tabs.Count() > 1);
        // A single calendar has no tabs and the days keep the full height. With several, a full
        // height of 600 and tabs of 80 leave 520.
        days_viewport.Placement.Height = full_height_of_days - (tabs_container.ActiveSelf ? tabs_container.Placement.Height : 0);
        // Turning the toggle on leads, by way of the tab's signal, to tab_selected, which fills
        // the page.
        tabs.FirstOrDefault()?.set_is_on();
    }

    void tab_selected(DAILY_REWARDS_POPUP_TAB tab)
    {
        current_tab = tab;
        var calendar = tab.calendar;
        // Shifts the epoch to the player's local time: at two hours ahead of UTC, 120 minutes add
        // 7200 seconds.
        var today_index = calendar.today_day_index(BASE_UTILITIES.get_current_epoch() + BASE_UTILITIES.get_local_time_offset_minutes() * GLOBAL.SECONDS_PER_MINUTE);
        calendar_title_label.Text = F2P_UTILITIES.get_localized_string([.. calendar.title_text_id_and_args]);
        calendar_description_label.Text = F2P_UTILITIES.get_localized_string([.. calendar.description_text_id_and_args]);
        // num_days_claimed already includes the day that waits to be collected. With 3 claimed and
        // one of them waiting, 2 look taken and the third is highlighted; with none waiting, all 3
        // look taken.
        days.show_days(calendar.days, calendar.num_days_claimed - (calendar.just_claimed ? 1 : 0), calendar.just_claimed, today_index);
        collect_button.Interactable = calendar.just_claimed;
        collect_button_label.Text = $"{(calendar.just_claimed ? collect_string : collected_string)}";
        time_container.SetActive(calendar.expires);
        update_expiry_countdown();

        var tab_placement = tab.Placement;
        UTILITIES.centre_item_in_viewport_horizontally(tab_placement.AnchoredPosition.X, tabs_viewport.Placement, tabs_content.Placement);

        // A negative index scrolls to the first day; one past the last day finds no tile and the
        // view stays where it is.
        if (days_content.Children.ElementAtOrDefault(Math.Max(today_index, 0)) is { } day)
            UTILITIES.centre_item_in_viewport_vertically(day.Placement.AnchoredPosition.Y, days_viewport.Placement, days_content.Placement);
    }

    async Task collect_and_go_on()
    {
        // Keeps further presses and the refresh away while the animation runs, as both would touch
        // the same tiles.
        close_button.Interactable = false;
        await collect(current_tab!.calendar);
        close_button.Interactable = true;

        // The next one to the right, and from the last one back to the first.
        var all = tabs.ToList();
        // With tabs A, B, C and B chosen the order is B, C, A, B, C. B has just been collected, so
        // C comes first and then A.
        var next = all.Skip(all.IndexOf(current_tab)).Concat(all).FirstOrDefault(tab => tab.calendar.just_claimed);

        if (next != null)
            next.set_is_on();
        else
            await close();
    }

    Task collect(CALENDAR calendar)
    {
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.DAILY_REWARDS_COLLECT);
        // Clears just_claimed and counts the reward before the animation, so neither a second call
        // nor a tile destroyed early changes the amount.
        add_unclaimed_reward_to_cached_inventory(calendar);
        collect_button.Interactable = false;
        return days.play_collect_anim(GLOBAL.FINAL_INDEX(calendar.num_days_claimed));
    }

    async Task close()
    {
        close_button.Interactable = false;

        // Only the chosen calendar gets its animation; the others are counted silently just below.
        if (current_tab is { calendar: { just_claimed: true } calendar })
            await collect(calendar);

        add_all_unclaimed_rewards_to_cached_inventory();
        await wait_for_award();
        // Read after the rewards are counted and before updates resume, so that the comparison
        // below rests on what was collected here.
        var level = KELVO_SAVE_MANAGER.get().player_level;
        resume_inventory();

        // The popup may have been destroyed during the waiting. The updates are resumed by then,
        // and there is nothing left to hide.
        if (!IsAlive)
            return;

        await hide_and_wait_until_disappeared_async();
        days.clear_days();
        tabs_content.destroy_children();

        // A new level goes before a prowler that has become ready: in that case the pieces are not
        // looked at.
        if (level > player_level_before_collecting)
        {
            done_callback = null;
            show_player_level_up_popup.raise?.Invoke(level, player_level_before_collecting);
        }
        else if (!await STORE_MANAGER.show_prowler_ready_popup_for_pieces(prowler_pieces_awarded))
        {
            // Reached when no prowler popup was shown; otherwise on_prowler_ready_popup_closed
            // makes this call later.
            call_done();
        }
    }

    void add_all_unclaimed_rewards_to_cached_inventory()
    {
        // Calendars that have been collected return at once, so going through all the tabs counts
        // nothing twice.
        foreach (var tab in tabs)
            add_unclaimed_reward_to_cached_inventory(tab.calendar);
    }

    async Task wait_for_award()
    {
        try
        {
            // A failed payment must not keep the popup open, so it is caught here and closing goes
            // on.
            await (award_rewards_task ?? Task.CompletedTask);
        }
        catch (Exception error)
        {
            // The service still keeps the days for the player: the next look shows them again.
            GLOBAL.DEBUG_ERROR($"The daily rewards were not paid: {error.Message}");
            GAMEPLAY_DATA.daily_rewards_response.value = null;
        }

        award_rewards_task = null;
    }

    // The pieces of the day were enough for a prowler, and the player has heard of it.
    void on_prowler_ready_popup_closed(bool unlock_pressed, string prowler_id)
    {
        // While this popup is open the callbacks wait for its own closing.
        if (!is_popup_active)
            call_done();
    }

    void call_done()
    {
        // Emptied before the call, so that a callback which opens the popup again can leave a new
        // one without it being wiped.
        var callback = done_callback;
        done_callback = null;
        callback?.Invoke();
    }

    void on_daily_goals_reset() => refresh_required = true;

    void on_one_second_timer_triggered()
    {
        // A refresh that falls into loading, collecting or closing waits for a later tick; until
        // then only the countdown moves.
        if (!refresh_required || !close_button.Interactable)
        {
            update_expiry_countdown();
            return;
        }

        // The reply is about to be replaced, so what has not been collected is counted first.
        add_all_unclaimed_rewards_to_cached_inventory();
        World.MainThread.Forget(fetch_from_server());
    }

    void update_expiry_countdown()
    {
        if (current_tab?.calendar is not { expires: true } calendar)
            return;

        // local_expiry_epoch is in local time, so the server's time is shifted by the same offset.
        // Once the expiry has passed, a difference of -5 is shown as 0.
        var local_now = F2P_UTILITIES.get_server_epoch_using_cached_data() + BASE_UTILITIES.get_local_time_offset_minutes() * GLOBAL.SECONDS_PER_MINUTE;
        expiry_time_remaining_label.Text = UTILITIES.get_friendly_time_left_label(Math.Max(0, calendar.local_expiry_epoch - local_now));
    }
}
