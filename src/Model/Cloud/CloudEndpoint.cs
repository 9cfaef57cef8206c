using System.Text.Json;

namespace Kelvo.Model.Cloud;

/// <summary>Who has a use for an endpoint.</summary>
public enum EndpointUser
{
    Game,

    /// <summary>The tools of development builds. They give things away, so no other build may answer them.</summary>
    Developers,

    /// <summary>Earlier versions of the game, and those who run the service.</summary>
    Others,
}

public sealed record CloudArgument(string Name, Type Type);

/// <summary>One operation of the cloud service, and the form in which its arguments and its reply travel.</summary>
/// <param name="Reply">A record, text or a whole number; nothing when the reply is empty.</param>
public sealed record CloudEndpoint(string Name, Type? Reply, CloudArgument[] Arguments)
{
    /// <summary>The last argument of every call that changes something. The same text again asks for the same reply.</summary>
    public const string TransactionArgument = "transaction_guid";

    public EndpointUser User { get; init; }

    public string WriteArguments(params object?[] values)
    {
        if (values.Length != Arguments.Length)
            throw new ArgumentException($"{Name} takes {Arguments.Length} arguments, not {values.Length}");

        return WireJson.Write(Arguments.Zip(values).ToDictionary(each => each.First.Name, each => each.Second));
    }

    /// <summary>The arguments in their order. One that is missing has the default value of its type.</summary>
    /// <exception cref="JsonException">The body is no object, or an argument has the wrong form.</exception>
    public object?[] ReadArguments(string body)
    {
        var members = WireJson.Read<Dictionary<string, JsonElement>>(body) ?? [];
        return [.. Arguments.Select(argument =>
            members.TryGetValue(argument.Name, out var value) ? value.Deserialize(argument.Type, WireJson.Options)
            : argument.Type.IsValueType ? Activator.CreateInstance(argument.Type)
            : null)];
    }

    public string WriteReply(object? reply) =>
        Reply == null ? "" : JsonSerializer.Serialize(reply, Reply, WireJson.Options);

    /// <summary>Nothing when the service sent no record.</summary>
    public T? ReadReply<T>(string body)
    {
        if (typeof(T) != Reply)
            throw new ArgumentException($"{Name} replies with {Reply?.Name ?? "nothing"}, not {typeof(T).Name}");

        // Text may come as it stands, without the quotes and escapes of JSON.
        if (typeof(T) == typeof(string) && body is not ['"', .., '"'])
            return (T)(object)body;

        return WireJson.Read<T>(body);
    }
}
