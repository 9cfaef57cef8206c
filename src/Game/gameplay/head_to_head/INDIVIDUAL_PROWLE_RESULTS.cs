namespace Kelvo.Game;

/// <summary>Says how a head-to-head has ended: the cash counts up, or the player was caught and loses it.</summary>
public class INDIVIDUAL_PROWLE_RESULTS : INTRO_OUTRO_SCREEN
{
    public COUNTED_CASH cash = null!;

    bool prowler_won;

    /// <summary>To be called before it begins.</summary>
    public void init(bool new_prowler_won) => prowler_won = new_prowler_won;

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (prowler_won)
            SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.PLAYER_CAUGHT_THEME);
    }

    protected override void show_animated_box()
    {
        var round = GAMEPLAY_DATA.get();
        animated_box?.set_label(round.current_player_name);
        cash.show(round.active_cash, prowler_won);
        base.show_animated_box();
    }
}
