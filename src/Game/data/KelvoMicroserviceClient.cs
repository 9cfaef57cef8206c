using System.Runtime.CompilerServices;

namespace Kelvo.Game;

/// <summary>
/// The game's own cloud service: one operation for each of its endpoints, with the endpoint's name and arguments. A
/// refusal is part of the reply; a task fails only when there was no proper reply at all.
/// </summary>
public partial class KelvoMicroserviceClient
{
    const string NO_RECORD = "null";

    static async Task<T> call<T>(object?[] arguments, [CallerMemberName] string endpoint_name = "")
    {
        var endpoint = CloudEndpoints.Find(endpoint_name)!;
        var body = await send(endpoint, arguments);

        if (body is "" or NO_RECORD)
            throw new BackendException(502, BackendException.ServiceFailed, $"{endpoint_name}: the reply is empty");

        return endpoint.ReadReply<T>(body)!;
    }

    static Task call(object?[] arguments, [CallerMemberName] string endpoint_name = "") =>
        send(CloudEndpoints.Find(endpoint_name)!, arguments);

    static Task<string> send(CloudEndpoint endpoint, object?[] arguments)
    {
        var session = BACKEND.api.Session;
        var route = MICROSERVICES.get_route(session.CustomerId, session.RealmId, endpoint.Name);
        return BACKEND.api.Request(route, endpoint.WriteArguments(arguments));
    }
}
