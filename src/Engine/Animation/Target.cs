using System.Numerics;
using Kelvo.Engine.Files;
using SkiaSharp;

namespace Kelvo.Engine.Animation;

/// <summary>A member of a node below an animator, and what it was before the animator first wrote it.</summary>
abstract class Target(Node node)
{
    public Node Node => node;

    /// <summary>Marks the targets of the state that begins, so that the others can be put back.</summary>
    public int Mark { get; set; }

    /// <summary>Puts back what the scene has.</summary>
    public abstract void Restore();

    /// <exception cref="FormatException">A key of the move is no value of this member.</exception>
    public abstract Track MakeTrack(Move move, float delay, float loopSeconds);

    public static Target Make(Node node, object owner, Member member)
    {
        if (member.Type == typeof(Vector2))
            return new Target<Vector2>(node, owner, member.Type, member.As<Vector2>());
        if (member.Type == typeof(SKColor))
            return new Target<SKColor>(node, owner, member.Type, member.As<SKColor>());
        if (member.Type == typeof(bool))
            return new Target<bool>(node, owner, member.Type, member.As<bool>());
        if (member.Type.IsPrimitive)
            return new Target<float>(node, owner, member.Type, member.As<float>());

        return new Target<object>(node, owner, member.Type, member.As<object>());
    }
}

sealed class Target<T> : Target
{
    readonly object owner;
    readonly Type type;
    readonly MemberAccess<T> access;
    readonly T rest;

    public Target(Node node, object owner, Type type, MemberAccess<T> access) : base(node)
    {
        this.owner = owner;
        this.type = type;
        this.access = access;
        rest = access.Read(owner);
    }

    public override void Restore() => Write(rest);

    public override Track MakeTrack(Move move, float delay, float loopSeconds) =>
        new Track<T>(this, move, delay, loopSeconds, move.ValuesOf(type, rest));

    public T Read() => access.Read(owner);

    public void Write(T value) => access.Write!(owner, value);
}
