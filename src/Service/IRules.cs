using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;

namespace Kelvo.Service;

/// <summary>What the service leaves to the rules of play. All of it is called on the service's own thread.</summary>
public interface IRules
{
    /// <summary>All content by id, for the game: the rules read objects of their own, whatever the game does to these.</summary>
    IReadOnlyDictionary<string, ContentObject> Content { get; }

    /// <summary>Names each endpoint of the rules and what answers it.</summary>
    void AddTo(Endpoints endpoints);

    /// <summary>Gives a new player everything to start with.</summary>
    void SetUp(Account player);

    /// <summary>Gives what every player must have and this one lacks: it is newer than their last visit, or a fault has lost it.</summary>
    void Repair(Account player);

    /// <summary>The player has never finished a round, so that beginning anew takes nothing away.</summary>
    bool IsNewcomer(Account player);

    /// <summary>What comes with the first message.</summary>
    MailRewards WelcomeGift { get; }

    /// <summary>Brings the player up to the present before each call that changes something: energy, ends of periods.</summary>
    void Begin(Account player);

    /// <summary>When something begins or ends next, for everybody: the service wakes then and brings the players up to the present.</summary>
    DateTime NextChange { get; }

    /// <summary>Draws the consequences of a call that changed something, as part of it: level-ups, scores of events.</summary>
    void Conclude(Account player);

    /// <summary>Gives the player what was attached to a message.</summary>
    void Grant(Account player, MailRewards rewards);

    StoreView ShowStore(Account player, string storeId);

    IReadOnlyList<TimedEventView> ShowEvents(Account player);

    /// <summary>Another text whenever <see cref="ShowEvents"/> has news: what runs, and what the player has reached and taken.</summary>
    string SummariseEvents(Account player);

    IReadOnlyList<AnnouncementView> ShowAnnouncements(Account player);

    /// <summary>Another text whenever <see cref="ShowAnnouncements"/> has news.</summary>
    string SummariseAnnouncements(Account player);

    void ReadAnnouncement(Account player, string id);

    /// <summary>Gives the player what comes with an announcement, once.</summary>
    void ClaimAnnouncement(Account player, string id);
}
