using System.Numerics;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The place of one level of the player on the way over the map.</summary>
public class LEVEL_STEP : Component
{
    /// <summary>Where the player stands on this level.</summary>
    public Placement stand = null!;

    /// <summary>What opens here.</summary>
    public UNLOCKABLE? unlockable;

    /// <summary>On the step of a stage: the way to the next one.</summary>
    public MAP_DOTS? dots;

    /// <summary>On the step of a stage: what stands here as long as nobody can get to it.</summary>
    public Node? under_construction;

    // A stage has its own picture instead.
    public Box? levelStepButton;
    public Label? levelNumber;

    public static readonly SIGNAL<Action<LEVEL_STEP>> button_pressed = new();

    public int level { get; private set; }

    public Vector2 anchored_position => Node.Placement.AnchoredPosition;

    public Vector2 position => stand.ScenePosition;

    public void init(int new_level)
    {
        level = new_level;
        levelNumber?.Text = $"{level}";
    }

    public void on_button_pressed() => button_pressed.raise?.Invoke(this);
}
