namespace Kelvo.Engine.Text;

/// <summary>Whether a new line may begin behind a cluster, the better the higher.</summary>
enum LineEnd
{
    Never,

    /// <summary>"head-to- / head".</summary>
    InWord,

    /// <summary>"Henry / VIII", "Apollo / 11", "level / 3".</summary>
    BeforeNumeral,

    /// <summary>"Tower / Bridge".</summary>
    InName,

    Anywhere,
}
