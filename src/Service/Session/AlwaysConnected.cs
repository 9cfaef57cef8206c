using Kelvo.Model.Backend;

namespace Kelvo.Service.Session;

/// <summary>A service in the same process can't be out of reach.</summary>
sealed class AlwaysConnected : IConnectivity
{
    public bool IsConnected => true;

    public event Action<bool> Changed
    {
        add { }
        remove { }
    }
}
