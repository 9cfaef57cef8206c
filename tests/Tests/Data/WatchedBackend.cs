using Kelvo.Game;
using Kelvo.Model.Backend;

namespace Kelvo.Tests.Data;

/// <summary>The way to a real backend, on which tests see the calls of the cloud service and can have them fail.</summary>
sealed class WatchedBackend(IBackend backend) : IBackend
{
    /// <summary>Endpoint and arguments of every call.</summary>
    public List<(string Endpoint, string Json)> Requests { get; } = [];

    /// <summary>How many of the next calls never arrive.</summary>
    public int Failures { get; set; }

    /// <summary>How many of the next replies get lost on their way, after the service has done what it was asked for.</summary>
    public int LostReplies { get; set; }

    /// <summary>Endpoints whose next call never arrives.</summary>
    public HashSet<string> FailingOnce { get; } = [];

    /// <summary>What endpoints fail with, for as long as it stands here.</summary>
    public Dictionary<string, Exception> Faults { get; } = [];

    /// <summary>What the catalogue of contents fails with, for as long as it stands here.</summary>
    public Exception? ContentFault { get; set; }

    /// <summary>What endpoints answer instead of the service.</summary>
    public Dictionary<string, string> FixedReplies { get; } = [];

    /// <summary>What any file holds instead of the service's own.</summary>
    public string? FixedFile { get; set; }

    /// <summary>Asked about each call, and about each reply.</summary>
    public Func<bool> GetsLost { get; init; } = () => false;

    /// <summary>Asked in each frame: replies are on their way for so long.</summary>
    public Func<bool> IsReplyHeldBack { get; set; } = () => false;

    /// <summary>Nobody answers, for as long as this is set.</summary>
    public bool IsDown { get; set; }

    public IPlayerSession Session => backend.Session;
    public IAccounts Accounts => IsDown ? throw new NoConnectivityException() : backend.Accounts;
    public IInventory Inventory => backend.Inventory;
    public IContentCatalogue Content => ContentFault is { } fault ? throw fault : backend.Content;
    public IStores Stores => backend.Stores;
    public IMailbox Mail => IsDown ? throw new NoConnectivityException() : backend.Mail;
    public IAnnouncements Announcements => backend.Announcements;
    public ITimedEvents Events => backend.Events;
    public IPlayerStats Stats => backend.Stats;
    public IChat Chat => backend.Chat;
    public IConnectivity Connectivity => backend.Connectivity;

    public async Task<string> Request(string route, string json)
    {
        var endpoint = route[(route.LastIndexOf('/') + 1)..];
        Requests.Add((endpoint, json));
        if (Faults.TryGetValue(endpoint, out var fault))
            throw fault;

        if (!IsDown && Failures == 0 && !FailingOnce.Remove(endpoint) && !GetsLost())
        {
            var reply = FixedReplies.GetValueOrDefault(endpoint) ?? await backend.Request(route, json);

            while (IsReplyHeldBack())
                await ENGINE.world.Clock.Delay(1);

            return LostReplies-- > 0 || GetsLost() ? throw new NoConnectivityException() : reply;
        }

        Failures = Math.Max(0, Failures - 1);
        throw new NoConnectivityException();
    }

    public Task<string> GetFile(string address) => FixedFile is { } file ? Task.FromResult(file) : backend.GetFile(address);
}
