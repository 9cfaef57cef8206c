namespace Kelvo.Game;

/// <summary>Home, map, shop, collection: everything between the rounds.</summary>
public partial class MENUS_SCENE
{
    /// <summary>The menus have loaded, and nothing is going on in them that must not be cut short.</summary>
    public static bool can_restart { get; set; }
}
