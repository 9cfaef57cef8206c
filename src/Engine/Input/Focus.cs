using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Input;

/// <summary>Which control has the keyboard, and how Tab and the arrows bring it to the next one.</summary>
public sealed class Focus(Func<IEnumerable<Node>> controls, Func<IEnumerable<Node>> keyHandlers)
{
    bool isLedByKeys;

    /// <summary>The selected node: the one that was pressed last, or reached by keyboard.</summary>
    public Node? Current { get; private set; }

    /// <summary>Players who use the keyboard see where it is.</summary>
    public void MoveTo(Node? node)
    {
        if (node == Current)
            return;

        var before = Current;
        Current = node;
        Dispatch.Send<IFocusHandler>(before, handler => handler.FocusLost());
        Dispatch.Send<IFocusHandler>(node, handler => handler.FocusGained(isLedByKeys));
    }

    internal void Step()
    {
        if (Current is { IsActive: false })
            MoveTo(null);
    }

    internal void TakePress(Node? node)
    {
        isLedByKeys = false;
        MoveTo(node);
    }

    internal void Take(KeyPressed key)
    {
        isLedByKeys = true;

        // What something else has come to lie over can't be pressed by key either.
        if (Current != null && !controls().Contains(Current))
            MoveTo(null);

        var used = false;
        Dispatch.Send<IFocusHandler>(Current, handler => used |= handler.KeyPressed(key));
        if (used || key.IsShortcut)
            return;

        foreach (var node in keyHandlers())
            Dispatch.Send<IKeyHandler>(node, handler => used |= handler.KeyPressed(key));
        if (used)
            return;

        var backwards = key.Modifiers.HasFlag(KeyModifiers.Shift);
        if (key.Key == Key.Tab)
            MoveInOrder(backwards ? -1 : 1);
        else if (DirectionOf(key.Key) is { } direction)
            MoveTowards(direction);
        else if (key is { Key: Key.Enter, IsRepeat: false })
            PressMainButton();
    }

    internal void Take(TextTyped typed) => Dispatch.Send<IFocusHandler>(Current, handler => handler.TextTyped(typed.Text));

    static Vector2? DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Up => Vector2.UnitY,
        Key.Down => -Vector2.UnitY,
        _ => null,
    };

    // Something may still have to be filled in before it can be pressed.
    void PressMainButton()
    {
        var main = controls().Select(node => node.Get<Button>()).FirstOrDefault(button => button is { IsMain: true });
        if (main != null)
            Lifecycle.Guard(main, () => main.KeyPressed(new KeyPressed(Key.Enter)));
        else if (Current != null)
            MoveInOrder(1);
    }

    // In reading order: from top to bottom, then from left to right. What scrolls sideways is one line, however it winds.
    void MoveInOrder(int step)
    {
        var all = controls().OrderByDescending(node => MathF.Round(LineOf(node).SceneCentre.Y / 40)).ThenBy(node => node.Placement.SceneCentre.X).ToList();
        if (all.Count == 0)
            return;

        var at = Current == null ? -1 : all.IndexOf(Current);
        var next = at < 0 ? (step > 0 ? 0 : all.Count - 1) : (at + step + all.Count) % all.Count;
        MoveTo(all[next]);
    }

    static Placement LineOf(Node node) =>
        node.GetAbove<ScrollView>() is { Horizontal: true, Vertical: false } line ? line.Placement : node.Placement;

    void MoveTowards(Vector2 direction)
    {
        if (Current == null)
        {
            Begin();
            return;
        }

        var from = Current.Placement.SceneCentre;
        var next = controls()
            .Where(node => node != Current && Vector2.Dot(node.Placement.SceneCentre - from, direction) > 1)
            .MinBy(node => Cost(node.Placement.SceneCentre - from, direction));
        if (next != null)
            MoveTo(next);
    }

    void Begin()
    {
        var all = controls().SelectMany(node => node.Components.OfType<Selectable>()).ToArray();
        if ((Array.Find(all, control => control.IsFirst) ?? Array.Find(all, control => control is Button { IsMain: true })) is { } first)
            MoveTo(first.Node);
        else
            MoveInOrder(1);
    }

    // What lies straight ahead is nearer than what lies beside the way.
    static float Cost(Vector2 way, Vector2 direction)
    {
        var ahead = Vector2.Dot(way, direction);
        return ahead + 2 * (way - ahead * direction).Length();
    }
}
