using Kelvo.Engine.Scenes;

namespace Kelvo.Game;

/// <summary>The place for a screen in a scene controller. It stays empty when the screen's file can't be loaded.</summary>
public class SCENE_OBJECT<T>(bool starts_hidden) : I_SCENE_OBJECT where T : Component
{
    public SCENE_ASSET_REFERENCE scene_asset_reference = new();

    /// <summary>Off for what must listen from the start, such as the bars.</summary>
    public bool auto_hide = starts_hidden;

    public SCENE_OBJECT() : this(starts_hidden: true)
    {
    }

    public SceneLoad? scene_handle { get; set; }

    public SAFE_NULLABLE_REFERENCE<T> scene_object { get; private set; }

    public T obj => scene_object.obj;

    public bool is_valid => scene_object.is_valid;

    public string scene_name => scene_asset_reference.ToString();

    Type I_SCENE_OBJECT.type => typeof(T);

    SCENE_ASSET_REFERENCE I_SCENE_OBJECT.scene_reference => scene_asset_reference;

    bool I_SCENE_OBJECT.starts_hidden => auto_hide;

    public void set_scene_object(EngineObject new_scene_object)
    {
        var screen = new_scene_object as T;
        GLOBAL.ASSERT_PTR_IS_VALID(screen, "Invalid ptr?");
        scene_object = screen;
    }
}
