using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Files;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>The way over the map: a step for each level of the player, dots between them, and the globe that turns below.</summary>
public partial class MAP_STAGES : BASE_EDITOR_SCRIPT
{
    const float CLOUD_PACE = 0.8f;

    /// <summary>What turns.</summary>
    public Placement earth = null!;

    /// <summary>They turn with it, but stay behind a little.</summary>
    public Placement clouds = null!;

    /// <summary>What scrolls.</summary>
    public Placement content = null!;

    // One entry for each stage in all of these.
    public LEVEL_STEP[] stageLevels = [];
    public float[] earthStageZRotations = [];

    /// <summary>How far the levels lie apart on the way to the stage; for the first one, how far it lies from the left end.</summary>
    public float[] XOffsetsPerLevel = [];
    public float[] YPositions = [];

    // How a step looks that has been reached, and one that is still ahead.
    [NameOf(typeof(BoxStyle))]
    public string levelOnSprite = "";

    [NameOf(typeof(BoxStyle))]
    public string levelOffSprite = "";
    public SKColor levelOnMat;
    public SKColor levelOffMat;
    public Picture dotOn = null!;
    public Picture dotOff = null!;

    int currentSection;

    public int currentLevel { get; set; }

    public int maxLevel { get; set; }

    /// <summary>How much of the way to the next level is done: 0 to 1.</summary>
    public float toNextLevel { get; set; }

    /// <summary>The way of the avatar: all steps and dots from left to right.</summary>
    public Placement[] pathPoints { get; private set; } = [];

    public LEVEL_STEP get_level_step(int level) => levelSteps[Math.Clamp(level, 1, levelSteps.Length) - 1];

    public override void update_body()
    {
        position_stage_levels();
        update_path_points();
        light_levels();
        light_dots();
        disable_levels();
        resize_content();
    }

    /// <summary>Turns the globe to where the map has been scrolled.</summary>
    public void rotate_earth()
    {
        // A stage lies over its land when it is in the middle of the window, however wide that is.
        var scrolled = content.Node.Parent!.Placement.Width / 2 - content.AnchoredPosition.X - stageLevels[0].anchored_position.X;

        for (var i = 0; i < stageLevels.Length - 1; i++)
        {
            if (get_way_to(i) <= scrolled && scrolled < get_way_to(i + 1))
                currentSection = i;
        }

        var (start, end) = (get_way_to(currentSection), get_way_to(currentSection + 1));
        earth.Rotation = float.Lerp(earthStageZRotations[currentSection], earthStageZRotations[currentSection + 1], (scrolled - start) / (end - start));
        clouds.Rotation = CLOUD_PACE * earth.Rotation;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        make_steps();
    }

    /// <summary>How far the map is scrolled from the first stage to this one.</summary>
    float get_way_to(int stage) => stageLevels[stage].anchored_position.X - stageLevels[0].anchored_position.X;

    void position_stage_levels()
    {
        if (XOffsetsPerLevel.Length != stageLevels.Length || YPositions.Length != stageLevels.Length)
            return;

        var x = 0f;

        for (var i = 0; i < stageLevels.Length; i++)
        {
            x += XOffsetsPerLevel[i] * (i == 0 ? 1 : get_num_levels_before_stage(i));
            stageLevels[i].Node.Placement.LocalPosition = new(x, YPositions[i]);
        }

        foreach (var (stage, next_stage) in stageLevels.Zip(stageLevels.Skip(1)))
            stage.dots!.PositionObjectsAlongArch(stage.Node.Placement, next_stage.Node.Placement);
    }

    void update_path_points() => pathPoints =
    [
        .. levelSteps.Select(step => step.stand)
            .Concat(ways.SelectMany(dots => dots.targets).Select(dot => dot.Placement))
            .OrderBy(placement => placement.ScenePosition.X),
    ];

    void light_levels()
    {
        foreach (var step in levelSteps)
        {
            var is_reached = step.level <= currentLevel;
            step.levelStepButton?.Style = is_reached ? levelOnSprite : levelOffSprite;
            step.levelNumber?.Colour = is_reached ? levelOnMat : levelOffMat;
        }
    }

    void light_dots()
    {
        var num_lit = MAP_DOTS.DOTS_PER_LEVEL * (currentLevel - 1) + toNextLevel switch { >= 0.75f => 5, >= 0.5f => 4, >= 0.25f => 3, _ => 0 };

        foreach (var dots in ways)
        {
            num_lit -= NUM_DOTS_LEFT_OUT_AT_STAGES;

            foreach (var dot in dots.targets)
                dot.Get<Image>()!.Picture = num_lit-- > 0 ? dotOn : dotOff;
        }
    }

    /// <summary>One step is seen beyond the last level. What will open there is still being built.</summary>
    void disable_levels()
    {
        foreach (var step in levelSteps)
        {
            var is_open = step.level <= maxLevel;
            UTILITIES.set_object_visible(step, step.level <= maxLevel + 1);
            step.dots?.Node.SetActive(is_open);
            step.unlockable?.Node.SetActive(is_open);
            step.under_construction?.SetActive(!is_open);
        }
    }

    void resize_content() =>
        content.Width = get_level_step(maxLevel + 1).anchored_position.X + stageLevels[0].anchored_position.X;
}
