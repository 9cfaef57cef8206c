using Kelvo.Service.Accounts;

namespace Kelvo.Service;

public sealed class ServiceOptions
{
    /// <summary>Where the service keeps its database. The folder is made when it is missing.</summary>
    public required string DataFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>All chance in the rules comes from here: the same seed gives the same game.</summary>
    public Random Random { get; init; } = new();

    /// <summary>Without outside services nobody is vouched for, and e-mail is the one way to another machine's account.</summary>
    public IdentityCheck IdentityCheck { get; init; } = (_, _) => null;

    /// <summary>Names the question bank that this game comes with, so that it notices new questions.</summary>
    public string QuestionVersion { get; init; } = "";

    /// <summary>Takes a line for each thing that went wrong. It is called on any thread.</summary>
    public Action<string> LogError { get; init; } = Console.Error.WriteLine;
}
