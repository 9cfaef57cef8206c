namespace Kelvo.Game;

/// <summary>Leads from one scene to another: at once, or when a control that is bound to it is used.</summary>
public class LOAD_SCENE : Component
{
    public string sceneString = "";
    public bool atStart;

    public void LoadScene()
    {
        if (sceneString != "")
            World.MainThread.Forget(UTILITIES.load_scene(sceneString));
    }

    protected override void OnStarted()
    {
        if (atStart)
            LoadScene();
    }
}
