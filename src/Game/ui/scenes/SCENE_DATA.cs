namespace Kelvo.Game;

/// <summary>Says which screen belongs to which member of a scene controller.</summary>
public class SCENE_DATA : Component
{
    public string member_name = "";

    /// <summary>The class of the screen.</summary>
    public string data_type_name = "";
    public string scene_name = "";
    public bool auto_hide = true;
}
