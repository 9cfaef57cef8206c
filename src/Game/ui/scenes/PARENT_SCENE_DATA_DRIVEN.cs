/*
 * Holds the SCENE_DATA records of a scene and finds one by its scene name, or by its member name
 * together with the class of the screen. Both lookups go through find, which asserts when nothing
 * matches and returns the first match or null.
 */
namespace Kelvo.Game;

/// <summary>A controller whose screens bring their own canvases into the scene.</summary>
public abstract class PARENT_SCENE_DATA_DRIVEN : PARENT_SCENE
{
    public SCENE_DATA[] scene_data = [];

    public void add_scene_data(SCENE_DATA record)
    {
        if (!ARRAY.contains(scene_data, record))
            ARRAY.add_to(ref scene_data, record);
    }

    public SCENE_DATA? get_scene_data_with_scene_name(string scene_name) =>
        find(record => record.scene_name == scene_name, $"No SCENE_DATA with scene name {scene_name}");

    /// <summary>
    /// The named class must be exactly T: a record that names a class derived from T doesn't match.
    /// </summary>
    public SCENE_DATA? get_scene_data_for_member<T>(string member_name) where T : Component =>
        find(record => record.member_name == member_name && World.Files.Classes.FindComponent(record.data_type_name) == typeof(T),
            $"No SCENE_DATA for member: {member_name}");

    protected override bool should_move_root_canvas_between_scenes() => true;

    SCENE_DATA? find(Predicate<SCENE_DATA> matches, string message)
    {
        var record = Array.Find(scene_data, matches);
        GLOBAL.ASSERT_PTR_IS_VALID(record, message);
        return record;
    }
}
