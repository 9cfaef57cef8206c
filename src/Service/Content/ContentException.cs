namespace Kelvo.Service.Content;

/// <summary>The data files contradict themselves, so the service can't start. The message names what and where.</summary>
public class ContentException(string message) : Exception(message);
