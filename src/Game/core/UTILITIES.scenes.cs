using Kelvo.Engine.Scenes;

namespace Kelvo.Game;

/// <remarks>Scenes are loaded by address, such as "Assets/Scenes/Menus".</remarks>
public partial class UTILITIES
{
    /// <summary>Puts a scene in place of all others. The task ends when the new scene runs, and fails if there is none.</summary>
    public static Task load_scene(string new_scene_name) => load_scene_async(new_scene_name, additive: false).Task;

    /// <summary>Loads a scene in place of all others, or beside them, to be watched while it loads.</summary>
    public static SceneLoad load_scene_async(string new_scene_name, bool additive) =>
        additive ? ENGINE.world.Scenes.LoadAdditive(new_scene_name) : ENGINE.world.Scenes.Load(new_scene_name);

    /// <summary>None if no scene of that name is loaded.</summary>
    public static Scene? get_scene(string base_scene_name) => ENGINE.world.Scenes.Find(base_scene_name);

    /// <summary>Keeps the object, with all that it belongs to, when scenes change.</summary>
    public static void set_dont_destroy_on_load(Node obj) => ENGINE.world.Scenes.Keep(obj);

    /// <summary>A component on an object of its own, which stays when scenes change.</summary>
    public static T create_kept_component<T>() where T : Component, new()
    {
        var node = new Node(ENGINE.world, typeof(T).Name);
        node.MoveTo(ENGINE.world.Scenes.Kept);
        return node.Add<T>();
    }

    /// <summary>The object of the first active component of that class in the active scene.</summary>
    public static Node? get_first_object_with_component<T>() where T : Component =>
        get_objects_with_component<T>(include_inactive: false).FirstOrDefault();

    /// <summary>An object that has several such components comes several times.</summary>
    public static IEnumerable<Node> get_objects_with_component<T>(bool include_inactive) where T : Component =>
        ENGINE.world.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<T>(include_inactive)).Select(component => component.Node);
}
