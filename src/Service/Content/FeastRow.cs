namespace Kelvo.Service.Content;

/// <summary>A feast of each year, from feasts.json.</summary>
/// <param name="Key">Begins the keys of its texts.</param>
/// <param name="FromLevel">Players below it don't hear of it.</param>
record FeastRow(string Key, int FromLevel, int Month, int FirstDay, int Days, Dictionary<string, int> Gift);
