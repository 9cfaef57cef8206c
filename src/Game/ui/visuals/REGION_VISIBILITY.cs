namespace Kelvo.Game;

/// <summary>Hides what is not meant for players outside the US. Everybody counts as one.</summary>
public class REGION_VISIBILITY : Component
{
    public Node? this_game_object;
    public bool visible_in_other_versions;

    protected override void OnStarted() => this_game_object?.SetActive(visible_in_other_versions);
}
