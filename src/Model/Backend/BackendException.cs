namespace Kelvo.Model.Backend;

/// <summary>
/// A request that the backend refused or could not finish. Nothing of it was done, except perhaps after a
/// <see cref="NoConnectivityException"/>: there the answer may have got lost.
/// </summary>
/// <param name="status">The status of the answer, as on the web: 401 for refused credentials.</param>
/// <param name="error">The name of the error, one of the constants below.</param>
public class BackendException(long status, string error, string message) : Exception(message)
{
    public const string DeviceAlreadyInUse = "DeviceAlreadyInUseError";
    public const string IdentityOwnedByAnother = "UnableToMergeError";
    public const string RefusedCredentials = "AuthenticationError";
    public const string BadRequest = "BadRequestError";
    public const string NotFound = "NotFoundError";

    /// <summary>A fault in one of the service's own rules. The same request will most likely fail again.</summary>
    public const string ServiceFailed = "ServiceError";

    /// <summary>The player's data can't be written: the disk is full, for example. It helps to make room.</summary>
    public const string CannotSave = "StorageError";

    public long Status => status;
    public string Error => error;
}

/// <summary>The backend could not be reached at all, so the same request may well succeed later.</summary>
public class NoConnectivityException() : BackendException(0, "NoConnectivity", "The backend cannot be reached.");
