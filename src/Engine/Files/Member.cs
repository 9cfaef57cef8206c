using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Kelvo.Engine.Files;

/// <summary>
/// A public field or property, found by name. Its path may lead through others: "Placement.Scale", "Placement.Scale.X".
/// </summary>
public sealed class Member
{
    readonly MemberInfo[] steps;
    readonly ConcurrentDictionary<Type, object> accesses = [];

    internal Member(string path, MemberInfo[] steps)
    {
        this.steps = steps;
        Path = path;
        Info = steps[^1];
        Type = TypeOf(Info);
        CanWrite = IsWritable(steps, steps.Length - 1);
        Names = Info.GetCustomAttribute<NameOfAttribute>()?.Kind;
    }

    public string Path { get; }

    public Type Type { get; }

    public bool CanWrite { get; }

    /// <summary>The field or property at the end of the path.</summary>
    public MemberInfo Info { get; }

    /// <summary>The kind of asset that its text names; see <see cref="NameOfAttribute"/>.</summary>
    internal Type? Names { get; }

    public object? Read(object owner)
    {
        object? value = owner;
        foreach (var step in steps)
            value = Read(step, value!);
        return value;
    }

    public void Write(object owner, object? value) => Write(owner, value, 0);

    /// <summary>
    /// Reading and writing without boxing, for whoever does it each frame. Numbers are converted, so a float can be
    /// written to a member of any number type.
    /// </summary>
    /// <exception cref="InvalidOperationException">The member's type has nothing to do with <typeparamref name="T"/>.</exception>
    public MemberAccess<T> As<T>() =>
        (MemberAccess<T>)accesses.GetOrAdd(typeof(T), _ => new MemberAccess<T>(CompileRead<T>(), CanWrite ? CompileWrite<T>() : null));

    public override string ToString() => Path;

    internal static Type TypeOf(MemberInfo info) => info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;

    static object? Read(MemberInfo step, object owner) =>
        step is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)step).GetValue(owner);

    void Write(object owner, object? value, int at)
    {
        if (at < steps.Length - 1)
        {
            var inner = Read(steps[at], owner)!;
            Write(inner, value, at + 1);
            if (!inner.GetType().IsValueType)
                return;

            value = inner;
        }

        if (steps[at] is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)steps[at]).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    Func<object, T> CompileRead<T>()
    {
        var owner = Expression.Parameter(typeof(object));
        Expression value = Expression.Convert(owner, steps[0].DeclaringType!);
        foreach (var step in steps)
            value = Expression.MakeMemberAccess(value, step);
        return Expression.Lambda<Func<object, T>>(Converted(value, typeof(T)), owner).Compile();
    }

    Action<object, T> CompileWrite<T>()
    {
        var owner = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(T));
        var body = Assign(Expression.Convert(owner, steps[0].DeclaringType!), Converted(value, Type), 0);
        return Expression.Lambda<Action<object, T>>(body, owner, value).Compile();
    }

    // A value on the way (the X of a vector) is copied out, changed and written back.
    Expression Assign(Expression owner, Expression value, int at)
    {
        var place = Expression.MakeMemberAccess(owner, steps[at]);
        if (at == steps.Length - 1)
            return Expression.Block(typeof(void), Expression.Assign(place, value));
        if (!place.Type.IsValueType)
            return Assign(place, value, at + 1);

        var copy = Expression.Variable(place.Type);
        return Expression.Block(typeof(void), [copy], Expression.Assign(copy, place), Assign(copy, value, at + 1), Expression.Assign(place, copy));
    }

    static Expression Converted(Expression value, Type type) => value.Type == type ? value : Expression.Convert(value, type);

    static bool IsWritable(MemberInfo[] steps, int at)
    {
        var writable = steps[at] is FieldInfo field ? !field.IsInitOnly : ((PropertyInfo)steps[at]).SetMethod is { IsPublic: true };
        return writable && (at == 0 || !TypeOf(steps[at - 1]).IsValueType || IsWritable(steps, at - 1));
    }
}

/// <summary>Typed reading and writing of a <see cref="Member"/>; no writer where the member can only be read.</summary>
public sealed record MemberAccess<T>(Func<object, T> Read, Action<object, T>? Write);
