/*
 * Passes chat messages between the clients of one account. Send has each of them Hear the message,
 * and Hear hands it to the game only if that client has joined. Events are raised through
 * client.Deliver, so handlers run with the next pump.
 */
using Kelvo.Model.Backend;

namespace Kelvo.Service.Session;

/// <summary>The room in which all clients of one account hear each other.</summary>
sealed class ChatClient : IChat, IChatRoom
{
    readonly ServiceClient client;
    readonly EmbeddedService service;
    readonly Feed<ChatView> feed;
    bool joined;

    public ChatClient(ServiceClient client, EmbeddedService service)
    {
        this.client = client;
        this.service = service;
        // A subscriber is given the room itself, which is this object; messages come through
        // MessageReceived.
        feed = new Feed<ChatView>(listener =>
            client.Ask("show chat", _ => client.Deliver(() => listener(new ChatView(this)))));
    }

    public event Action<ChatMessage>? MessageReceived;

    public IDisposable Subscribe(Action<ChatView> changed) => feed.Subscribe(changed);

    public Task Join() => client.Ask("join chat", _ => { joined = true; });

    public Task Leave() => client.Ask("leave chat", _ => { joined = false; });

    public Task Send(string text) =>
        client.Ask("send chat", player =>
        {
            // The sender's id is taken from the account, not from the caller.
            var message = new ChatMessage(player.Id, text);
            foreach (var member in service.ClientsOf(player.Id))
                member.Hear(message);
        });

    /// <summary>On the service's thread.</summary>
    public void Hear(ChatMessage message)
    {
        if (joined)
            client.Deliver(() => MessageReceived?.Invoke(message));
    }
}
