using Kelvo.Game;
using Kelvo.Service;
using Kelvo.Service.Accounts;

namespace Kelvo.Tests.Data;

/// <summary>What would take long to earn. The service has it at once, and tells the game in one of the next frames.</summary>
static class Gifts
{
    public static Task Give(this EmbeddedService service, LocalBackend game, Action<Account> gift)
    {
        game.Client.WaitUntilIdle();
        gift(service.Accounts.Find(game.Client.Session.User.Id)!);
        return new KelvoMicroserviceClient().validate_inventory(new(), $"{Guid.NewGuid()}");
    }
}
