namespace Kelvo.Game;

/// <summary>The stages that are in the game.</summary>
public class STAGE_CONTENT_SO
{
    public ContentRef<STAGE_CONTENT>[] stage_contents = [];
}
