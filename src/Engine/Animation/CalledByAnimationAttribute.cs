namespace Kelvo.Engine.Animation;

/// <summary>Code waits for this operation: the animator beside the component calls it.</summary>
/// <param name="states">Each of these states does; if none is named, it is enough that one of all does.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CalledByAnimationAttribute(params string[] states) : Attribute
{
    public IReadOnlyList<string> States => states;
}
