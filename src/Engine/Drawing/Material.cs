using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Engine.Drawing;

/// <summary>Colours, numbers and pictures by name. Whoever writes one changes all visuals that have this material.</summary>
public sealed class Material : Component
{
    /// <summary>A colour that multiplies all others.</summary>
    public const string Colour = "_Color";

    /// <summary>The picture that images show in place of their own.</summary>
    public const string MainPicture = "_MainTex";

    /// <summary>How strongly images are blurred, in canvas units.</summary>
    public const string Blur = "_Size";

    // Colours of labels.
    public const string Face = "_FaceColor";
    public const string Outline = "_OutlineColor";
    public const string Glow = "_GlowColor";

    readonly Dictionary<string, object> values = [];

    internal event Action? Changed;

    public Picture? Picture
    {
        get => values.GetValueOrDefault(MainPicture) as Picture;
        set => Write(MainPicture, value);
    }

    /// <summary>None if it was never set, or is something else.</summary>
    public T? Get<T>(string name) where T : struct => values.GetValueOrDefault(name) is T value ? value : null;

    public void Set<T>(string name, T value) where T : struct => Write(name, value);

    public void Set(string name, Picture value) => Write(name, value);

    void Write(string name, object? value)
    {
        if (Equals(values.GetValueOrDefault(name), value))
            return;

        if (value == null)
            values.Remove(name);
        else
            values[name] = value;
        Changed?.Invoke();
    }
}
