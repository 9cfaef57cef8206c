namespace Kelvo.Game;

/// <summary>Shows one of three objects: beside something narrow the first, beside something wide the last.</summary>
public class SETACTIVE_BY_THRESHOLD : BASE_EDITOR_SCRIPT
{
    public Placement? referenceRect;
    public Node? targetA;
    public Node? targetB;
    public Node? targetC;
    public float lessThanEnableA = 1536;
    public float greaterThanEnableC = 2731;

    public override void update_body()
    {
        if (referenceRect != null && get_target(referenceRect.Width) is { ActiveSelf: false } shown)
            show_only(shown);
    }

    // Exactly at a threshold everything stays as it is.
    Node? get_target(float width) => (width.CompareTo(lessThanEnableA), width.CompareTo(greaterThanEnableC)) switch
    {
        (< 0, < 0) => targetA,
        (> 0, < 0) => targetB,
        (> 0, > 0) => targetC,
        _ => null,
    };

    void show_only(Node shown)
    {
        foreach (var target in new[] { targetA, targetB, targetC })
            target?.SetActive(target == shown);
    }
}
