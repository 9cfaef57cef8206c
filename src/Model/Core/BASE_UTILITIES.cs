namespace Kelvo.Model;

/// <summary>
/// Numbers, texts, dates and small rules that everything uses. What depends only on its arguments is a plain function;
/// what reaches the running game (its clock, its log, the registered object) is added to this name by the game.
/// </summary>
public partial class BASE_UTILITIES(Random random)
{
    public const float DEFAULT_EPSILON = 0.001f;

    /// <summary>An index below <paramref name="num_items"/>, each equally likely; 0 when there are no items.</summary>
    public virtual int get_random_index(int num_items) => random.Next(num_items);
}
