using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>What stands for each goal.</summary>
public class ACHIEVEMENTS_SO
{
    public SERIALISABLE_OBJECT_COLLECTION<ACHIEVEMENT_ID, Picture> pictures = new();
}
