/*
 * Steps through a list of interludes and plays the chosen one without a round behind it. Both
 * show_next and play_pressed go through show, which resets the screen, the music and the
 * background; play_pressed then fills in the cash and starts the screen by its type. When a screen
 * reports its end through the gameplay delegate, finish tidies up.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Plays one interlude after the other as a round's scene would, about a round that nobody has played.</summary>
public class INTERLUDE_GALLERY : Component
{
    const int CASH = 12_500;
    const int JACKPOT = 48_500;

    public BG background = null!;
    public Label name_label = null!;
    public Label state_label = null!;
    public List<INTERLUDE> interludes = [];

    int shown;

    public class INTERLUDE
    {
        public string title = "";
        public INTRO_OUTRO_SCREEN screen = null!;
        public BG.ANIMATION stage;

        /// <summary>Where there are two ways to end.</summary>
        public bool prowler_won;
    }

    INTERLUDE current => interludes[shown];

    public void show_next(int step)
    {
        UTILITIES.hide_object(current.screen);
        // Adding the count keeps a step of -1 from going below zero: with five interludes, 0 - 1 +
        // 5 gives 4. The list must not be empty.
        shown = (shown + step + interludes.Count) % interludes.Count;
        show("It waits for its scene.");
    }

    public void play_pressed()
    {
        // Comes before init, since show switches the screen off and on and would undo what init
        // has started.
        show("It plays, and can be skipped.");
        (GAMEPLAY_DATA.get().active_cash, GAMEPLAY_DATA.get().total_cash) = (CASH, JACKPOT);

        if (current.screen is INDIVIDUAL_PROWLE_RESULTS duel)
            duel.init(current.prowler_won);
        else if (current.screen is FINAL_PROWLE_RESULTS final)
            final.init(background);
        else if (current.screen is PROWLER_RESULTS prowler)
            prowler.init(current.prowler_won, background, in_final_prowle: prowler is FINAL_PROWLE_PROWLER_RESULTS);

        current.screen.enable_all_interaction();
    }

    protected override void OnStarted()
    {
        GAMEPLAY_SCREEN.gameplay_screen_finished_delegate.listen(this, finish);
        show_next(0);
    }

    // Switched off and on, it begins anew.
    void show(string state)
    {
        UTILITIES.hide_object(current.screen);
        UTILITIES.show_object(current.screen);
        SOUND_MANAGER.get().stop_music();
        background.play_anim(current.stage);
        name_label.Text = current.title;
        state_label.Text = state;
    }

    void finish()
    {
        state_label.Text = "It has ended, and its scene would go on.";
        // Not each screen has name boxes.
        current.screen.Node.Get<MULTIPLAYER_NAME_BOXES>()?.hide_animated_boxes();
        SOUND_MANAGER.get().stop_music();
    }
}
