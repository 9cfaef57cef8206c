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

/// <summary>Left out unless the administrator of a Linux system runs it: nobody else can act as another user.</summary>
public sealed class AdministratorFactAttribute : FactAttribute
{
    public AdministratorFactAttribute() =>
        Skip = OperatingSystem.IsLinux() && Environment.IsPrivilegedProcess ? null : "it needs another user";
}

static class InstalledProgram
{
    public static string? ReasonToSkip(string program) => SystemProgram.IsInstalled(program) ? null : $"{program} is not installed";
}
