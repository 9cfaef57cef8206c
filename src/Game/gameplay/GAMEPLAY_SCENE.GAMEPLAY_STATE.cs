namespace Kelvo.Game;

public partial class GAMEPLAY_SCENE
{
    /// <summary>The round that a scene is playing. Questions are chosen to suit it.</summary>
    public enum GAMEPLAY_STATE
    {
        CASH_BUILDER,
        MEET_THE_PROWLERS,
        INDIVIDUAL_PROWLE,
        FINAL_PROWLE,
        FINISHED,
        INVALID,
    }
}
