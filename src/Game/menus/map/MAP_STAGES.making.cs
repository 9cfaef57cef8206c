namespace Kelvo.Game;

/// <remarks>The scene has the stages. The levels and dots between them are made here.</remarks>
public partial class MAP_STAGES
{
    // A stage is larger than a level: it covers more of the way, on which there are fewer dots.
    const int NUM_DOTS_LEFT_OUT_AT_STAGES = 2;

    /// <summary>What the steps between the stages look like.</summary>
    public LEVEL_STEP level_step = null!;
    public Node dot = null!;

    /// <summary>That of the first level comes first.</summary>
    LEVEL_STEP[] levelSteps = [];

    /// <summary>All but the last stage have one.</summary>
    IEnumerable<MAP_DOTS> ways => stageLevels.SkipLast(1).Select(stage => stage.dots!);

    /// <summary>From the stage before. Each way is a level longer than the last.</summary>
    static int get_num_levels_before_stage(int stage) => stage + 2;

    void make_steps()
    {
        List<LEVEL_STEP> steps = [stageLevels[0]];

        for (var i = 1; i < stageLevels.Length; i++)
        {
            var dots = stageLevels[i - 1].dots!;
            var num_levels = get_num_levels_before_stage(i);

            for (var level = 1; level < num_levels; level++)
            {
                // The next stage lies over the end of the way to it.
                var step = UTILITIES.create_instance(level_step, Node);
                step.Node.SiblingIndex = stageLevels[i].Node.SiblingIndex;
                dots.subLevels.Add(step.Node.Placement);
                steps.Add(step);
            }

            for (var dot_index = NUM_DOTS_LEFT_OUT_AT_STAGES; dot_index < num_levels * MAP_DOTS.DOTS_PER_LEVEL; dot_index++)
                UTILITIES.create_instance(dot, dots.Node);

            steps.Add(stageLevels[i]);
        }

        levelSteps = [.. steps];

        for (var i = 0; i < levelSteps.Length; i++)
            levelSteps[i].init(i + 1);
    }
}
