using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Game;

/// <summary>The file of a screen by its address, such as "Assets/Scenes/Menus/Shop".</summary>
public sealed class SCENE_ASSET_REFERENCE(string address = "") : IParsable<SCENE_ASSET_REFERENCE>
{
    public override string ToString() => address;

    public static SCENE_ASSET_REFERENCE Parse(string address, IFormatProvider? provider = null) => new(address);

    public static bool TryParse([NotNullWhen(true)] string? address, IFormatProvider? provider, [NotNullWhen(true)] out SCENE_ASSET_REFERENCE? result)
    {
        result = address == null ? null : new SCENE_ASSET_REFERENCE(address);
        return result != null;
    }
}
