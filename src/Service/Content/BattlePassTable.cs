namespace Kelvo.Service.Content;

/// <summary>battle_pass.json.</summary>
/// <param name="Days">How long a season lasts.</param>
/// <param name="ProwlersInTurn">Whose pieces a season gives. The levels call them "pass_pieces".</param>
record BattlePassTable(int Days, int TokensALevel, string[] ProwlersInTurn, List<PassLevelRow> Levels)
{
    public const string PassPieces = "pass_pieces";
}

record PassLevelRow(Dictionary<string, int> Free, Dictionary<string, int> Premium);
