namespace Kelvo.Game;

/// <summary>The tiers of the league.</summary>
public class LEAGUE_CONTENT_SO
{
    public ContentRef<LEAGUE_CONTENT>[] league_data = [];
}
