namespace Kelvo.Model.Cloud;

/// <summary>The game's own cloud service: its name, its versions and the way to its endpoints.</summary>
public static class MICROSERVICES
{
    public const string SERVICE_NAME = "KelvoMicroservice";
    public const string VERSION = "144";

    /// <summary>The oldest game that the service still answers.</summary>
    public const string MINIMUM_REQUIRED_VERSION_FOR_MS = "1.5.0";

    const string ROUTE_MARK = "micro_" + SERVICE_NAME + "/";

    public static string get_route(string customer_id, string realm_id, string endpoint, string routing_prefix = "") =>
        $"/basic/{customer_id}.{realm_id}.{routing_prefix}{ROUTE_MARK}{endpoint}";

    /// <summary>The endpoint that a route leads to; nothing when it leads elsewhere.</summary>
    public static CloudEndpoint? find_endpoint(string route)
    {
        var mark = route.IndexOf(ROUTE_MARK, StringComparison.Ordinal);
        return mark < 0 ? null : CloudEndpoints.Find(route[(mark + ROUTE_MARK.Length)..]);
    }
}
