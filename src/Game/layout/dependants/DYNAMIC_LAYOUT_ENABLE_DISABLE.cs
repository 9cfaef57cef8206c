namespace Kelvo.Game;

/// <summary>Switches other objects on and off with one that is seen or not. What is in both lists ends off.</summary>
public class DYNAMIC_LAYOUT_ENABLE_DISABLE : EVERY_FRAME_EDITOR_SCRIPT
{
    public Node? referenceObject;

    /// <summary>Switched on and off while the reference is seen.</summary>
    public List<Node>? onOn;
    public List<Node>? onOff;

    /// <summary>The same while it is not.</summary>
    public List<Node>? offOn;
    public List<Node>? offOff;

    public override void update_body()
    {
        if (referenceObject == null)
            return;

        SetList(referenceObject.IsActive ? onOn : offOn, true);
        SetList(referenceObject.IsActive ? onOff : offOff, false);
    }

    public void SetList(List<Node>? targets, bool activate) => targets?.ForEach(target => target.SetActive(activate));
}
