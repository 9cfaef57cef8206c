using Kelvo.Engine.Hosts;

namespace Kelvo.Tests;

/// <summary>Left out on machines that lack a program.</summary>
public sealed class InstalledFactAttribute : FactAttribute
{
    public InstalledFactAttribute(string program) => Skip = InstalledProgram.ReasonToSkip(program);
}

/// <inheritdoc cref="InstalledFactAttribute"/>
public sealed class InstalledTheoryAttribute : TheoryAttribute
{
    public InstalledTheoryAttribute(string program) => Skip = InstalledProgram.ReasonToSkip(program);
}

static class InstalledProgram
{
    public static string? ReasonToSkip(string program) => SystemProgram.IsInstalled(program) ? null : $"{program} is not installed";
}
