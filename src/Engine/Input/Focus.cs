using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Input;

/// <summary>Which control has the keyboard, and how Tab and the arrows bring it to the next one.</summary>
/// <param name="inReach">Also those that can't be used at the moment.</param>
public sealed class Focus(Func<IEnumerable<Selectable>> inReach, Func<IEnumerable<Node>> keyHandlers, Clock clock)
{
    /// <summary>Nobody has seen and judged in less what has just come.</summary>
    const double SecondsToNotice = 0.4;

    const float ShareOfMiddles = 0.01f;

    readonly Hammering hammering = new(clock);

    bool isLedByKeys;

    // Where the player has gone, rather than something that offers itself.
    Node? reached;

    /// <summary>The selected node: reached by keyboard, offered by the game, or pressed because it goes on listening to keys.</summary>
    public Node? Current { get; private set; }

    /// <summary>Players who use the keyboard see where it is.</summary>
    /// <param name="isSeen">Also those who have not used it yet.</param>
    public void MoveTo(Node? node, bool isSeen = false)
    {
        if (node == Current)
            return;

        var before = Current;
        (Current, reached) = (node, null);
        Dispatch.Send<IFocusHandler>(before, handler => handler.FocusLost());
        Dispatch.Send<IFocusHandler>(node, handler => handler.FocusGained(isLedByKeys || isSeen));
    }

    // A click is over when it has been made: whoever plays by pointer presses Enter for the way forward, not for the last button.
    internal void TakePress(Node? node)
    {
        isLedByKeys = false;

        if (GoesOnListening(node))
            GoTo(node);
        else if (GoesOnListening(Current))
            MoveTo(null);
    }

    internal void Take(KeyPressed key)
    {
        isLedByKeys = true;

        // What something else has come to lie over can't be pressed by key either.
        if (Current != null && !Controls().Contains(Current))
            MoveTo(null);

        if (key.Key == Key.Enter && IsMeantForSomethingElse())
            return;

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

    /// <summary>What the player could use at this moment.</summary>
    public IEnumerable<Node> Controls() => inReach().Where(control => control.CanTakeFocus).Select(control => control.Node);

    static Vector2? DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Up => Vector2.UnitY,
        Key.Down => -Vector2.UnitY,
        _ => null,
    };

    // A field is typed into, a slider moved on by the arrows.
    static bool GoesOnListening(Node? node) => node?.Get<Selectable>() is { } and not IPointerClickHandler;

    void GoTo(Node? node)
    {
        MoveTo(node);
        reached = node;
    }

    // An Enter must not hit what has come in the place of the thing that it was meant for.
    bool IsMeantForSomethingElse()
    {
        var target = Current ?? FindMainButton()?.Node;
        var isNew = target?.Get<Selectable>() is { } control && clock.UnscaledSeconds - control.ThereSince < SecondsToNotice;
        var isMissed = hammering.Misses(target);

        if (target != reached && (isNew || isMissed))
            return true;

        hammering.Meant = target;
        return false;
    }

    Button? FindMainButton() => Controls().Select(node => node.Get<Button>()).FirstOrDefault(button => button is { IsMain: true });

    // Something may still have to be filled in before it can be pressed.
    void PressMainButton()
    {
        switch (FindMainButton())
        {
            case { MustBeMeant: true } main:
                MoveTo(main.Node);
                hammering.Meant = null;
                break;
            case { } main:
                Lifecycle.Guard(main, () => main.KeyPressed(new KeyPressed(Key.Enter)));
                break;
            case null when Current != null:
                MoveInOrder(1);
                break;
        }
    }

    // In reading order: from top to bottom, then from left to right. What scrolls sideways is one line, however it winds.
    // In a form come the fields first, then what sends it.
    void MoveInOrder(int step)
    {
        var all = Controls().ToList();
        if (all.Count == 0)
            return;

        var isForm = all.Exists(IsField);
        all =
        [
            .. all.OrderByDescending(IsField)
                .ThenByDescending(node => isForm && node.Get<Button>() is { IsMain: true })
                .ThenByDescending(node => MathF.Round(LineOf(node).SceneCentre.Y / 40))
                .ThenBy(node => node.Placement.SceneCentre.X),
        ];

        var at = Current == null ? -1 : all.IndexOf(Current);
        var next = at < 0 ? (step > 0 ? 0 : all.Count - 1) : (at + step + all.Count) % all.Count;
        GoTo(all[next]);
    }

    static bool IsField(Node node) => node.Get<TextField>() != null;

    static Placement LineOf(Node node) =>
        node.GetAbove<ScrollView>() is { Horizontal: true, Vertical: false } line ? line.Placement : node.Placement;

    void MoveTowards(Vector2 direction)
    {
        if (Current == null)
        {
            Begin();
            return;
        }

        var from = Current.Placement;
        var next = Controls()
            .Where(node => node != Current && Vector2.Dot(node.Placement.SceneCentre - from.SceneCentre, direction) > 1)
            .MinBy(node => Cost(from, node.Placement, direction));
        if (next != null)
            GoTo(next);
    }

    // Whoever hurries ahead of the first control must not land elsewhere instead.
    void Begin()
    {
        var first = inReach().Where(control => control.IsFirst).ToArray();
        if ((Array.Find(first, control => control.CanTakeFocus) ?? FindMainButton()) is { } start)
            GoTo(start.Node);
        else if (first.Length == 0)
            MoveInOrder(1);
    }

    // From edge to edge: a wide button lies straight ahead of all that is above it. Their middles decide between equals.
    static float Cost(Placement from, Placement to, Vector2 direction)
    {
        var ((fromMin, fromMax), (toMin, toMax)) = (from.SceneEdges, to.SceneEdges);
        var gap = Vector2.Max(Vector2.Zero, Vector2.Max(toMin - fromMax, fromMin - toMax));
        return Cost(gap, Vector2.Abs(direction)) + ShareOfMiddles * Cost(to.SceneCentre - from.SceneCentre, direction);
    }

    // What lies straight ahead is nearer than what lies beside the way.
    static float Cost(Vector2 way, Vector2 direction)
    {
        var ahead = Vector2.Dot(way, direction);
        return ahead + 2 * (way - ahead * direction).Length();
    }
}
