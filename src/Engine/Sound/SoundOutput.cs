namespace Kelvo.Engine.Sound;

/// <summary>Where sound goes: asks a <see cref="Mixer"/> for frames whenever it needs some.</summary>
public abstract class SoundOutput : IDisposable
{
    public abstract void Start(Mixer mixer);

    public abstract void Dispose();
}
