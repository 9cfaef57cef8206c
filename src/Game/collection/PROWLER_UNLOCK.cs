/*
 * Runs the screen that celebrates a prowler. A caller first picks the occasion with one of the set
 * methods and hands over the old and new values with init_params; init then reads both, fills the
 * panel and starts the animations. The animation calls back to give the prowler its colours and to
 * mark the show as complete, and skipping does the same by hand. Continuing ends the lessons and
 * raises the signal that belongs to the occasion.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Celebrates a prowler that has come, or that has grown. What is seen and heard when, its animation says; here stands who
/// it is about and what has changed.
/// </summary>
public partial class PROWLER_UNLOCK : MENU_SCREEN_WITH_OUR_BUTTONS
{
    /// <summary>
    /// The show and the background dots play on layers of their own, so skipping can send the show
    /// to its end while the dots run on.
    /// </summary>
    const int SHOW_LAYER = 1;
    const int BG_DOTS_LAYER = 3;
    const string NORMAL_PROWLER_BG_DOTS_ANIM = "Prowlers01";
    const string RED_STAR_PROWLER_BG_DOTS_ANIM = "RedStarPromotion";

    public PROWLER prowler = null!;
    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Image room = null!;
    public Label prowler_name = null!;
    public BASE_BUTTON skip_button = null!;
    public BASE_BUTTON continue_button = null!;

    /// <summary>
    /// Stays PROWLER_INVALID until a set method is called, and the back key does nothing as long as
    /// it is.
    /// </summary>
    PROWLER_STATE prowler_state = PROWLER_STATE.PROWLER_INVALID;
    string prowler_unlock_id = "";
    GROWTH before;
    GROWTH after;
    /// <summary>
    /// Tells the back key whether to skip or to continue, and keeps the ending from running twice.
    /// </summary>
    bool is_all_shown;

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> prowler_unlock_finished_delegate = new();
    public static readonly SIGNAL<Action<string>> prowler_rank_level_up_finished_delegate = new();
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> prowler_unlock_start_game_delegate = new();

    /// <summary>
    /// The state decides which panel, which clip and which lessons are used, and which signal is
    /// raised at the end.
    /// </summary>
    public enum PROWLER_STATE
    {
        PROWLER_UNLOCK,
        PROWLER_LEVEL_UP,
        PROWLER_RANK_UP,

        /// <summary>Levelled up between the offers and the round.</summary>
        PROWLER_INSITU_LEVEL_UP,
        PROWLER_INVALID,
    }

    /// <summary>
    /// The offer is shown just before a round; the high, middle and low offers are worked out from
    /// the level and the stars.
    /// </summary>
    readonly record struct GROWTH(int level, int stars, int red_stars, long offer);

    bool is_unlock => prowler_state == PROWLER_STATE.PROWLER_UNLOCK;

    /// <summary>The new star is a red one.</summary>
    bool is_promotion => prowler_state == PROWLER_STATE.PROWLER_RANK_UP && before.stars == after.stars;

    public void set_unlock() => prowler_state = PROWLER_STATE.PROWLER_UNLOCK;

    public void set_level_up() => prowler_state = PROWLER_STATE.PROWLER_LEVEL_UP;

    public void set_rank_up() => prowler_state = PROWLER_STATE.PROWLER_RANK_UP;

    public void set_insitu_level_up() => prowler_state = PROWLER_STATE.PROWLER_INSITU_LEVEL_UP;

    /// <param name="old_offer">Only counts between the offers and the round.</param>
    public void init_params(
        string prowler_id, int start_level, int end_level, int start_star, int end_star, long old_offer, long new_offer, int start_red_star, int end_red_star)
    {
        prowler_unlock_id = prowler_id;
        before = new(start_level, start_star, start_red_star, old_offer);
        after = new(end_level, end_star, end_red_star, new_offer);
    }

    /// <summary>Begins the show. The screen can be seen by then.</summary>
    public void init()
    {
        var content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_unlock_id);
        // Must be cleared for each show, or prowler_unlock_anim_trigger would return at once and
        // leave the skip button standing.
        is_all_shown = false;
        room.Picture = prowler_content_so.find(prowler_unlock_id)?.room;
        prowler_name.Text = content.get_long_name(new_line_after_the: false, the_size_percent: 100);
        prowler.set_id(prowler_unlock_id, start_black: is_unlock);

        if (is_unlock)
            show_what_is_new(content);
        else
            show_growth();

        UTILITIES.play_anim(animator, get_anim(), layer: SHOW_LAYER);
        UTILITIES.play_anim(animator, is_promotion ? RED_STAR_PROWLER_BG_DOTS_ANIM : NORMAL_PROWLER_BG_DOTS_ANIM, layer: BG_DOTS_LAYER);
        // While a lesson is due both buttons are hidden. show_way_on later brings back the
        // continue button, but not the skip button.
        var explains = should_disable_continue_button_for_tutorial();
        continue_button.Interactable = !explains;
        UTILITIES.set_object_visible(continue_button, !explains);
        UTILITIES.set_object_visible(skip_button, !explains);
    }

    /// <summary>Under the flash: from now on it has its colours.</summary>
    [CalledByAnimation]
    public void prowler_unlock_flash() => prowler.set_id(prowler_unlock_id, start_black: false);

    /// <summary>All has been told.</summary>
    [CalledByAnimation]
    public void prowler_unlock_anim_trigger()
    {
        // The animation and the skip button both lead here; whichever comes second finds nothing
        // left to do.
        if (is_all_shown)
            return;

        is_all_shown = true;
        UTILITIES.hide_object(skip_button);
        prowler.set_happy_action(should_disable_auto_idle: true);
    }

    public void skip_button_pressed()
    {
        // Jumps to the end of the clip, then does by hand what the clip would have called on its
        // way; without the flash a new prowler could stay black. No lesson is lost, as the skip
        // button is hidden while one is due.
        UTILITIES.play_anim(animator, get_anim(), normalised_time: 1, SHOW_LAYER);
        prowler_unlock_flash();
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.UNLOCK_LAST_GOLD_NUMBER);
        prowler_unlock_anim_trigger();
    }

    public void continue_button_pressed()
    {
        // Blocks a second press, and the back key too, from raising the signal again. init decides
        // anew.
        continue_button.Interactable = false;
        end_lessons();

        switch (prowler_state)
        {
            case PROWLER_STATE.PROWLER_UNLOCK:
                prowler_unlock_finished_delegate.raise?.Invoke();
                break;
            case PROWLER_STATE.PROWLER_INSITU_LEVEL_UP:
                // Cleared before the signal, so a state that a listener sets is not overwritten.
                prowler_state = PROWLER_STATE.PROWLER_INVALID;
                prowler_unlock_start_game_delegate.raise?.Invoke();
                break;
            // Levelling up in the menus and ranking up both end here, and listeners are told which
            // prowler it was.
            default:
                prowler_rank_level_up_finished_delegate.raise?.Invoke(prowler_unlock_id);
                break;
        }
    }

    /// <summary>The back key first ends the show and then leaves it.</summary>
    public void back_key_pressed()
    {
        // It is there before it has anybody to show.
        if (prowler_state == PROWLER_STATE.PROWLER_INVALID)
            return;

        // During a lesson neither branch applies until show_way_on enables the continue button, so
        // the back key cannot get past the explanation.
        if (!is_all_shown && skip_button.Node.ActiveSelf)
            skip_button_pressed();
        else if (is_all_shown && continue_button.Interactable)
            continue_button_pressed();
    }

    string get_anim() => prowler_state switch
    {
        PROWLER_STATE.PROWLER_UNLOCK => "Unlock",
        PROWLER_STATE.PROWLER_RANK_UP => "RankUp",
        _ => "LevelUp",
    };
}
