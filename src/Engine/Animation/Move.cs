using Kelvo.Engine.Files;

namespace Kelvo.Engine.Animation;

/// <summary>One member of one or several nodes that goes through a row of values while a state is current.</summary>
/// <param name="Of">The nodes, as <see cref="NodePath"/> reads them.</param>
/// <param name="Member">The member's name, of the placement, the node or one of its components.</param>
/// <param name="Keys">
/// The values as text. "rest" stands for what the scene has, "now" for what is there when the state begins.
/// </param>
/// <param name="Place">File and line, for messages.</param>
sealed record Move(NodePath Of, string Member, IReadOnlyList<string> Keys, FilePlace Place)
{
    const string Rest = "rest";
    const string Now = "now";

    object? values;

    public float Start { get; init; }

    public float Seconds { get; init; }

    /// <summary>How much later each further node starts than the one before it.</summary>
    public float Stagger { get; init; }

    public Easing Easing { get; init; }

    /// <summary>A fault of it was written to the log; once is enough.</summary>
    public bool IsReported { get; set; }

    public bool StartsFromNow => Keys[0] == Now;

    /// <summary>The keys as values of the member's type; they are read once for all animators.</summary>
    /// <exception cref="FormatException">A key is no such value.</exception>
    public T[] ValuesOf<T>(Type type, T rest)
    {
        var read = values as T[] ?? Read<T>(type);
        if (!StartsFromNow && !Keys.Contains(Rest))
            return read;

        var own = (T[])read.Clone();
        for (var i = 0; i < own.Length; i++)
        {
            if (Keys[i] == Rest)
                own[i] = rest;
        }

        return own;
    }

    T[] Read<T>(Type type)
    {
        var read = new T[Keys.Count];
        for (var i = 0; i < read.Length; i++)
        {
            if (Keys[i] != Rest && !(i == 0 && StartsFromNow))
                read[i] = (T)TextValues.Read(typeof(T) == typeof(object) ? type : typeof(T), Keys[i])!;
        }

        values = read;
        return read;
    }
}
