using System.Reflection;
using System.Text.Json;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Calls;

/// <summary>Who answers which endpoint of the game's cloud service.</summary>
/// <remarks>
/// A handler is an ordinary method. Its first parameter is the player, then come the endpoint's arguments in order, as
/// many of them as it needs; what it returns is the reply:
/// <code>
/// endpoints.Add("energy_start_cash_builder", StartCashBuilder);
///
/// CASH_BUILDER_START_RESPONSE StartCashBuilder(Account player, ContentRef&lt;ListingContent&gt; listing)
/// </code>
/// A refusal is a code in the reply. An exception is a fault of the service: nothing of the call is kept, and the
/// player is told that it didn't work.
/// </remarks>
public sealed class Endpoints
{
    readonly Dictionary<string, Handler> handlers = [];

    /// <exception cref="ArgumentException">There is no such endpoint, or its arguments and reply are of other types.</exception>
    public void Add(string endpoint, Delegate handler) =>
        Add(CloudEndpoints.Find(endpoint) ?? throw new ArgumentException($"There is no endpoint \"{endpoint}\""), handler);

    public void Add(CloudEndpoint endpoint, Delegate handler) => handlers.Add(endpoint.Name, new Handler(endpoint, handler));

    internal Handler? Find(string endpoint) => handlers.GetValueOrDefault(endpoint);

    internal sealed class Handler
    {
        readonly CloudEndpoint endpoint;
        readonly object? target;
        readonly MethodInvoker method;
        readonly int argumentCount;

        public Handler(CloudEndpoint endpoint, Delegate handler)
        {
            Type[] parameters = [.. handler.Method.GetParameters().Select(parameter => parameter.ParameterType)];
            Type[] expected = [typeof(Account), .. endpoint.Arguments.Select(argument => argument.Type)];
            if (!expected.AsSpan().StartsWith(parameters) || handler.Method.ReturnType != (endpoint.Reply ?? typeof(void)))
                throw new ArgumentException($"{handler.Method} can't answer {endpoint.Name}: its types are others");

            this.endpoint = endpoint;
            target = handler.Target;
            method = MethodInvoker.Create(handler.Method);
            argumentCount = parameters.Length - 1;
        }

        public string Name => endpoint.Name;

        /// <summary>The call changes something, and says so with an id of its own.</summary>
        public bool HasTransaction => endpoint.Arguments is [.., { Name: CloudEndpoint.TransactionArgument }];

        /// <exception cref="BackendException">The body has another form than the endpoint's.</exception>
        public Arguments Read(string body)
        {
            try
            {
                var all = endpoint.ReadArguments(body);
                var used = all[..argumentCount];
                if (used.Any(IsIncomplete))
                    throw new JsonException("an argument is missing");
                return new Arguments(used, HasTransaction ? (string?)all[^1] : null);
            }
            catch (JsonException error)
            {
                throw new BackendException(400, BackendException.BadRequest, $"{Name}: {error.Message}");
            }
        }

        public string Answer(Account player, Arguments arguments) =>
            endpoint.WriteReply(method.Invoke(target, [player, .. arguments.Values]));

        /// <summary>Numbers may be missing, but no text and no record, however deep inside.</summary>
        static bool IsIncomplete(object? value) => value switch
        {
            null => true,
            string => false,
            _ => WireJson.Options.GetTypeInfo(value.GetType()).Properties
                .Any(member => !member.PropertyType.IsValueType && !member.IsGetNullable && IsIncomplete(member.Get!(value))),
        };
    }

    internal sealed record Arguments(object?[] Values, string? Transaction);
}
