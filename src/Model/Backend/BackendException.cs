namespace Kelvo.Model.Backend;

/// <summary>A request that the backend refused or could not finish.</summary>
/// <param name="status">The status of the answer, as on the web: 401 for refused credentials.</param>
/// <param name="error">The name of the error, one of the constants below.</param>
public class BackendException(long status, string error, string message) : Exception(message)
{
    public const string DeviceAlreadyInUse = "DeviceAlreadyInUseError";
    public const string IdentityOwnedByAnother = "UnableToMergeError";
    public const string RefusedCredentials = "AuthenticationError";
    public const string BadRequest = "BadRequestError";
    public const string NotFound = "NotFoundError";
    public const string ServiceFailed = "ServiceError";

    public long Status => status;
    public string Error => error;
}

/// <summary>The backend could not be reached at all, so the same request may well succeed later.</summary>
public class NoConnectivityException() : BackendException(0, "NoConnectivity", "The backend cannot be reached.");
