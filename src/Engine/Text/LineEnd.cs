namespace Kelvo.Engine.Text;

/// <summary>Whether a new line may begin behind a cluster, the better the higher.</summary>
enum LineEnd
{
    Never,

    /// <summary>"Henry / VIII", "Apollo / 11".</summary>
    BeforeNumeral,

    /// <summary>"Tower / Bridge".</summary>
    InName,

    Anywhere,
}
