using System.Numerics;
using Kelvo.Engine;

namespace Kelvo.Tests.Play;

/// <summary>Something on the screen that can be pressed, with all that is written on it.</summary>
sealed record Pressable(Node Node, string[] Texts, Vector2 Position)
{
    /// <summary>Where there is only a picture, its name stands for the words.</summary>
    public string Words => Texts.Length > 0 ? string.Join(' ', Texts) : Node.Name;

    /// <summary>In the same letters: a tip may speak of what a button says.</summary>
    public bool Says(string words) => Words.Contains(words, StringComparison.Ordinal);

    public override string ToString() => $"[{Words}] {Node.Path}";
}
