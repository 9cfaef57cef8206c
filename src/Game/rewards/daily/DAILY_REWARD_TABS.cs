namespace Kelvo.Game;

/// <summary>Two tabs fill their bar; more of them are wider than that together, and scroll.</summary>
public class DAILY_REWARD_TABS : BASE_EDITOR_SCRIPT
{
    public float lessThan3Width;
    public float greaterThan2Width;
    public SCROLL_RECT_EX scrollRect = null!;

    readonly List<Placement> targets = [];

    public override void update_body()
    {
        CHILD_RECTS.fill(targets, Node);
        var are_many = targets.Count > 2;
        var width = are_many ? greaterThan2Width : lessThan3Width;
        scrollRect.Enabled = are_many;
        Placement.Width = width * targets.Count;

        for (var i = 0; i < targets.Count; i++)
        {
            targets[i].Width = width;
            targets[i].AnchoredPosition = new(width * (i + 0.5f), 0);
        }
    }
}
