namespace Kelvo.Engine;

/// <summary>
/// Everything that can be destroyed: nodes, components, loaded assets. A destroyed object is not alive from the
/// very call on, while references to it stay; it is disposed of at the end of the frame.
/// </summary>
public abstract class EngineObject
{
    public bool IsAlive { get; private protected set; } = true;

    public abstract void Destroy();
}
