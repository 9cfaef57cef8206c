namespace Kelvo.Service.Storage;

/// <summary>The saved game can't be played, for a reason that the message tells the player.</summary>
public class SavedGameException(string message, Exception? cause = null) : Exception(message, cause);
