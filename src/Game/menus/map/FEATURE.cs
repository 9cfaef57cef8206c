using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A part of the game that opens at a level.</summary>
public class FEATURE : UNLOCKABLE
{
    public STABLE_ENUM<ID> id;

    // What it says while it is not open yet. The text takes the level.
    public LocalisedText locked_popup_header_ls = null!;
    public LocalisedText locked_popup_body_ls = null!;

    public enum ID
    {
        LEAGUES,
        MILESTONES,
        ONE_QUESTION_SHOOTOUT,
        RED_STARS,
        BATTLE_PASS,
    }

    /// <summary>Whether this game has it at all.</summary>
    public bool can_be_unlocked() => (ID)id switch
    {
        ID.LEAGUES or ID.ONE_QUESTION_SHOOTOUT => true,
        ID.MILESTONES => MILESTONE_MANAGER.get().events_config_on,
        ID.RED_STARS => PROWLER_COLLECTION_MANAGER.get().red_stars_active(),
        ID.BATTLE_PASS => BATTLE_PASS_MANAGER.get().battle_pass_config_on,
        _ => false,
    };
}
