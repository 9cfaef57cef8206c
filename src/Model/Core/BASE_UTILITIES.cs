namespace Kelvo.Model;

/// <summary>
/// Numbers, texts, dates and small rules that everything uses, as plain functions. What reaches the running game (its
/// clock, its chance, its log) is added to this name by the game, whose own utilities derive from it.
/// </summary>
public partial class BASE_UTILITIES
{
    public const float DEFAULT_EPSILON = 0.001f;

    protected BASE_UTILITIES()
    {
    }
}
