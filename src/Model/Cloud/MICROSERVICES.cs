namespace Kelvo.Model.Cloud;

/// <summary>The game's own cloud service: its name, its versions and the way to its endpoints.</summary>
public static class MICROSERVICES
{
    public const string SERVICE_NAME = "KelvoMicroservice";
    public const string VERSION = "144";

    /// <summary>The oldest game that the service still answers.</summary>
    public const string MINIMUM_REQUIRED_VERSION_FOR_MS = "1.5.0";

    public static string get_route(string customer_id, string realm_id, string endpoint) =>
        $"/basic/{customer_id}.{realm_id}.micro_{SERVICE_NAME}/{endpoint}";
}
