namespace Kelvo.Game;

/// <remarks>Music and the sounds behind it all. Scenes name these members, so they keep their names.</remarks>
public static partial class SOUND_STYLE
{
    /// <summary>Effects of one group share a source, so that they can be looped or cut together.</summary>
    public enum SFX_GROUP
    {
        GENERIC,
        LOOPABLE,
        STOPPABLE,
        NUM_IDS,
        DEFAULT = GENERIC,
    }

    /// <summary>Music tracks that can play side by side.</summary>
    public enum MUSIC_GROUP
    {
        GENERIC,
        LOOPABLE,
        SECONDARY,
        NUM_IDS,
    }

    /// <summary>There is no recorded speech.</summary>
    public enum SPEECH_ID
    {
        NONE,
    }

    /// <summary>What scenes and screens ask for as their music.</summary>
    public enum MUSIC_ID
    {
        INVALID = -1,
        NONE,
        MAIN_MENU_BG_MUSIC,
        CASH_BUILDER_STING,
        CASH_BUILDER_BED,
        INDIVIDUAL_PROWLE_STING,
        INDIVIDUAL_PROWLE_BED,
        FINAL_PROWLE_STING,
        FINAL_PROWLE_BED,
        PROWLE_IS_ON_THEME,
        PLAYER_WINS_THEME,
        LADDER_BED,
        PROWLER_WINS_THEME,
        PLAYER_CAUGHT_THEME,
        INDIVIDUAL_PROWLE_PROWLER_CAN_CATCH,
        FINAL_PROWLE_THEME,
        INDIVIDUAL_PROWLE_THEME,
        FINAL_PROWLE_WIN_SEQUENCE,
        POST_TITLES_BED,
        CLOSING_TITLES_EXTENDED,
        PROWLER_WALK_ON,
        WHO_IS_PROWLER,
        DECISION_BED,
        TENSION_HOLD,
        INTRO_THEME,
        SUB_MENU_THEME,
        PLAYER_LEVEL_UP_STING,
        STAGE_UNLOCK_STING,
    }

    /// <summary>The sounds themselves. Those from <see cref="FIRST_MUSIC_ID"/> on up to <see cref="TENSION_HOLD"/> are music.</summary>
    public enum SOUND_ID
    {
        NONE,
        CONTESTANT_CHOICE,
        CONTESTANT_CORRECT,
        TREE_REVEAL,
        CB_STRAP_ON,
        CB_CASH_POT,
        CB_TIME_UP,
        CB_CORRECT,
        CB_INCORRECT,
        LADDER_APPEAR,
        LADDER_SHOW_HIGH_OFFER,
        LADDER_SHOW_LOW_OFFER,
        LADDER_HIGH_OFFER_SELECTED,
        LADDER_MIDDLE_OFFER_SELECTED,
        LADDER_LOW_OFFER_SELECTED,
        LADDER_PROWLER_MOVES,
        LADDER_CONTESTANT_MOVES,
        PROWLER_LOCKS_ANSWER,
        PLAYER_LOCKS_ANSWER,
        CORRECT_ANSWER_SELECTED,
        IC_COUNTDOWN,
        IC_COUNTDOWN_FINISHED,
        FC_RED_STEP_ADDED,
        FC_BLUE_STEP_ADDED,
        SHOW_CLOCK,
        FC_STOP_THE_CLOCK,
        WOOSH_ON,
        WIPE_OFF,
        PS_UI_BACK_01,
        PS_UI_BOTTOMBAR_SELECT_01,
        PS_UI_CLAIM_01,
        PS_UI_CLOSEPRESS_01,
        PS_UI_CLOSEWOOSH_01,
        PS_UI_POPUP_01,
        PS_UI_POPUP_CLOSE_01,
        PS_UI_SUBSECTION_SELECT_01,
        PS_UI_VALUECHANGE_01,
        PS_UI_VALUECHANGE_02,
        PS_UI_VALUECHANGE_03,
        PS_UI_VALUECHANGE_04,
        PS_UI_VALUECHANGE_05,
        PS_UI_VALUECHANGE_06,
        PS_UI_VALUECHANGE_07,
        PS_UI_VALUECHANGE_08,
        PS_UI_VALUECHANGE_09,
        PS_APPLYBUTTON,
        PS_BOXANIMATION,
        PS_BOX_PREOPEN,
        PS_GOLDANIMATIONSOUND,
        PS_GOLDNUMBER119APPEAR,
        PS_GOLDNUMBER119APPEAR_EMPHASIZE,
        PS_GOLDNUMBER2APPEAR,
        PS_GOLDNUMBER2APPEAR_EMPHASIZE,
        PS_NUMBERSAPPEAR_01,
        FIRST_MUSIC_ID,
        MAIN_MENU_BG_MUSIC,
        CASH_BUILDER_STING,
        CASH_BUILDER_BED,
        FINAL_PROWLE_STING,
        FINAL_PROWLE_BED,
        INDIVIDUAL_PROWLE_BED,
        CHAT_BED,
        PROWLER_WINS_THEME,
        PLAYER_CAUGHT_THEME,
        INDIVIDUAL_PROWLE_PROWLER_CAN_CATCH,
        FINAL_PROWLE_THEME,
        INDIVIDUAL_PROWLE_THEME,
        FINAL_PROWLE_WIN_SEQUENCE,
        PROWLE_IS_ON_THEME,
        PLAYER_WINS_THEME,
        POST_TITLES_BED,
        CLOSING_TITLES_EXTENDED,
        PROWLER_WALK_ON,
        WHO_IS_PROWLER,
        DECISION_BED,
        TENSION_HOLD,
        PS_OPENBUTTON_OPENBOXSOUND_OPEN_BUTTON,
        PS_BOXANIMATION_OPENBOXSOUND_THREEBOMBS,
        PS_BOXANIMATION_OPENBOXSOUND_X1_APPEAR,
        PS_UI_BOXANIMATION_OPENBOXSOUND,
        PS_PICTUREAPPEAR,
        PS_WHOOSH_01_THEDREVIKMENUAPPEAR,
        PS_WHOOSH_02_PROWLER_POWER,
    }
}
