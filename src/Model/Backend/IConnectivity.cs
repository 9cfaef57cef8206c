namespace Kelvo.Model.Backend;

/// <summary>Whether the backend can be reached.</summary>
public interface IConnectivity
{
    bool IsConnected { get; }

    event Action<bool> Changed;
}
