using Kelvo.Engine.Sound;

namespace Kelvo.Tests.Sound;

/// <summary>Hears what the speakers would play, exactly as much as the test asks for.</summary>
sealed class RecordedOutput : SoundOutput
{
    const int Block = Mixer.Rate / 100;

    readonly List<float> left = [];
    Mixer? mixer;

    /// <summary>All that the left speaker has played.</summary>
    public IReadOnlyList<float> Left => left;

    public override void Start(Mixer from) => mixer = from;

    public void Listen(float seconds)
    {
        var block = new float[Block * 2];
        for (var blocks = MathF.Round(seconds * 100); blocks > 0; blocks--)
        {
            while (mixer!.Decode())
            {
            }

            mixer.Render(block);
            for (var i = 0; i < block.Length; i += 2)
                left.Add(block[i]);
        }
    }

    public override void Dispose()
    {
    }
}
