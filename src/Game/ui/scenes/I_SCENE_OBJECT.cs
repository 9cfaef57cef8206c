using Kelvo.Engine.Scenes;

namespace Kelvo.Game;

/// <summary>One screen or popup that a scene controller loads from a file of its own.</summary>
public interface I_SCENE_OBJECT
{
    Type type { get; }

    SCENE_ASSET_REFERENCE scene_reference { get; }

    /// <summary>The running or finished load.</summary>
    SceneLoad? scene_handle { get; set; }

    /// <summary>By this the load list names it.</summary>
    string scene_name { get; }

    bool starts_hidden { get; }

    bool is_valid { get; }

    void set_scene_object(EngineObject scene_object);
}
