namespace Kelvo.Service.Content;

/// <summary>rivals.json: the players of the boards are called by one word of each list.</summary>
record RivalNames(string[] FirstNames, string[] LastNames);
