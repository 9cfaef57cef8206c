namespace Kelvo.Model.Backend;

/// <summary>Rooms in which the clients of an account hear each other.</summary>
public interface IChat
{
    /// <summary>Calls the handler with the signed-in player's rooms on the next frame, then after each change.</summary>
    IDisposable Subscribe(Action<ChatView> changed);
}

public sealed record ChatView(IChatRoom GeneralRoom);

public interface IChatRoom
{
    /// <summary>Every message that is sent while joined, one's own included.</summary>
    event Action<ChatMessage> MessageReceived;

    Task Join();

    Task Leave();

    Task Send(string text);
}

public sealed record ChatMessage(long SenderId, string Text);
