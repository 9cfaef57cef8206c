using System.Reflection;
using System.Text.Json;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Calls;

/// <summary>Who answers which endpoint of the game's cloud service.</summary>
/// <remarks>
/// A handler is an ordinary method. Its first parameter is the player; the others are the endpoint's arguments, by
/// their names in camel case ("listing_ref" is listingRef), as far as the handler needs them. What it returns is the reply:
/// <code>
/// endpoints.Add("energy_start_cash_builder", StartCashBuilder);
///
/// CASH_BUILDER_START_RESPONSE StartCashBuilder(Account player, ContentRef&lt;ListingContent&gt; listingRef)
/// </code>
/// A refusal is a code in the reply. An exception is a fault of the service: nothing of the call is kept, and the
/// game tries again for ever.
/// </remarks>
public sealed class Endpoints
{
    const int MostArguments = 3;

    readonly Dictionary<string, Handler> handlers = [];

    public void Add(string endpoint, Delegate handler) => handlers.Add(endpoint, new Handler(handler));

    /// <summary>Gives the reply as JSON, or nothing when there is no such endpoint.</summary>
    /// <exception cref="BackendException">An argument is missing or of the wrong kind.</exception>
    internal string? Answer(string endpoint, Account player, JsonElement arguments) =>
        handlers.TryGetValue(endpoint, out var handler) ? handler.Answer(player, arguments) : null;

    sealed class Handler
    {
        readonly object? target;
        readonly MethodInvoker method;
        readonly Type replyType;
        readonly (string Name, Type Type)[] parameters;

        public Handler(Delegate handler)
        {
            target = handler.Target;
            method = MethodInvoker.Create(handler.Method);
            replyType = handler.Method.ReturnType;
            parameters = [.. handler.Method.GetParameters().Skip(1).Select(NameAndType)];
            ArgumentOutOfRangeException.ThrowIfGreaterThan(parameters.Length, MostArguments);
        }

        public string Answer(Account player, JsonElement arguments)
        {
            var reply = method.Invoke(target, [player, .. parameters.Select(each => Read(arguments, each.Name, each.Type))]);
            return replyType == typeof(void) ? "" : JsonSerializer.Serialize(reply, replyType, WireJson.Options);
        }

        static (string, Type) NameAndType(ParameterInfo parameter) =>
            (JsonNamingPolicy.SnakeCaseLower.ConvertName(parameter.Name!), parameter.ParameterType);

        static object Read(JsonElement arguments, string name, Type type)
        {
            try
            {
                if (arguments.TryGetProperty(name, out var value) && value.Deserialize(type, WireJson.Options) is { } argument)
                    return argument;
            }
            catch (JsonException error)
            {
                throw new BackendException(400, BackendException.BadRequest, $"{name}: {error.Message}");
            }
            throw new BackendException(400, BackendException.BadRequest, $"{name} is missing");
        }
    }
}
