using System.Runtime.CompilerServices;

namespace Kelvo.Game;

/// <summary>
/// The game's own cloud service: one operation for each of its endpoints, with the endpoint's name and arguments. A
/// refusal is part of the reply; a task fails only when there was no proper reply at all.
/// </summary>
public partial class KelvoMicroserviceClient
{
    const string NO_RECORD = "null";

    /// <summary>The same call as before, as it was written then.</summary>
    public static async Task<T> repeat<T>(string endpoint_name, string arguments)
    {
        var endpoint = CloudEndpoints.Find(endpoint_name)!;
        var body = await send(endpoint, arguments);

        if (body is "" or NO_RECORD)
            throw new BackendException(502, BackendException.ServiceFailed, $"{endpoint_name}: the reply is empty");

        return endpoint.ReadReply<T>(body)!;
    }

    /// <inheritdoc cref="repeat{T}"/>
    public static Task repeat(string endpoint_name, string arguments) => send(CloudEndpoints.Find(endpoint_name)!, arguments);

    static Task<T> call<T>(object?[] arguments, [CallerMemberName] string endpoint_name = "") =>
        repeat<T>(endpoint_name, CloudEndpoints.Find(endpoint_name)!.WriteArguments(arguments));

    static Task call(object?[] arguments, [CallerMemberName] string endpoint_name = "") =>
        repeat(endpoint_name, CloudEndpoints.Find(endpoint_name)!.WriteArguments(arguments));

    static Task<string> send(CloudEndpoint endpoint, string arguments)
    {
        var session = BACKEND.api.Session;
        return BACKEND.api.Request(MICROSERVICES.get_route(session.CustomerId, session.RealmId, endpoint.Name), arguments);
    }
}
