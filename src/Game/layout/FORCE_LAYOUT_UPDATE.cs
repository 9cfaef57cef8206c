namespace Kelvo.Game;

/// <summary>Lays its targets out in every frame, for what animations move.</summary>
public class FORCE_LAYOUT_UPDATE : Component
{
    public BASE_EDITOR_SCRIPT[] targets = [];

    protected override void OnStep() => LAYOUT_UPDATES.force(targets);
}

/// <summary>Lays out everything below in every frame.</summary>
public class FORCE_LAYOUT_UPDATE_RECURSIVE : Component
{
    protected override void OnStep() => LAYOUT_UPDATES.force(LAYOUT_UPDATES.below(Node));
}

/// <summary>Lays out everything below when a control or an animation asks for it.</summary>
public class UPDATE_LAYOUT : Component
{
    public void UpdateLayout() => LAYOUT_UPDATES.force(LAYOUT_UPDATES.below(Node));
}

/// <summary>Lays its targets out in their order when a control or an animation asks for it.</summary>
public class UPDATE_LAYOUT_ORDERED : Component
{
    public BASE_EDITOR_SCRIPT[] targets = [];

    public void UpdateLayout() => LAYOUT_UPDATES.force(targets);
}
