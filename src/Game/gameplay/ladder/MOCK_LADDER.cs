namespace Kelvo.Game;

/// <summary>A ladder that no round stands behind.</summary>
public class MOCK_LADDER : LADDER
{
}
