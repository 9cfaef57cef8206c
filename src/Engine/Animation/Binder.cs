/*
 * Turns the moves of a state into tracks on the nodes of one animator. A LayerPlayer binds the
 * state it is about to show and then calls Leave with the pose before; Animator.Check binds states
 * so that their faults are reported. Targets are kept per owner and member, so states that move
 * the same member share one, and Leave relies on this.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Animation;

/// <summary>Finds the nodes and members that the clips of one animator move, each once.</summary>
sealed class Binder(Animator animator)
{
    static readonly MemberAccess<bool> activeFlag = new(node => ((Node)node).ActiveSelf, (node, active) => ((Node)node).SetActive(active));

    /// <summary>
    /// Compared by reference, since State is a record and would otherwise be hashed and compared by
    /// its members.
    /// </summary>
    readonly Dictionary<State, Pose> poses = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<(object Owner, string Member), Target> targets = [];
    int marks;

    public Pose Bind(State state)
    {
        if (!poses.TryGetValue(state, out var pose) || pose.IsStale)
            poses[state] = pose = Make(state);
        return pose;
    }

    /// <summary>Puts back what the pose before has moved and the next one leaves alone.</summary>
    public void Leave(Pose before, Pose next)
    {
        // A new number outdates all earlier marks without clearing them. If the pose before moves
        // alpha and scale and the next one only scale, scale gets the mark and alpha is restored.
        marks++;
        foreach (var track in next.Tracks)
            track.Target.Mark = marks;

        foreach (var track in before.Tracks)
        {
            if (track.Target.Mark == marks)
                continue;

            // A further track on the same target finds this mark and does not restore it again.
            track.Target.Mark = marks;
            track.Target.Restore();
        }
    }

    public void RestoreAll()
    {
        foreach (var target in targets.Values)
            target.Restore();
    }

    Pose Make(State state)
    {
        foreach (var (key, _) in targets.Where(target => !target.Value.Node.IsAlive).ToArray())
            targets.Remove(key);

        var tracks = new List<Track>();
        var mayChange = false;
        foreach (var move in state.Moves)
        {
            var nodes = move.Of.Find(animator.Node);
            // A path that found nothing may find a node later, and "*" depends on which children
            // are active, so such a pose is bound anew each time.
            mayChange |= nodes.Count == 0 || move.Of.MeansSeveral;
            AddTracks(state, move, nodes, tracks);
        }

        // Where several moves share a target, each decides from its start on.
        foreach (var shared in tracks.GroupBy(track => track.Target))
        {
            Track? before = null;
            foreach (var track in shared.OrderBy(track => track.Start))
            {
                // With starts at 0 and 0.3, the first track ends where the second begins;
                // Pose.Show excludes Until, so at 0.3 only the second is shown.
                if (before != null)
                    before.Until = track.From = track.Start;
                before = track;
            }
        }

        return new Pose(state, tracks, mayChange);
    }

    void AddTracks(State state, Move move, IReadOnlyList<Node> nodes, List<Track> tracks)
    {
        if (nodes.Count == 0 && !move.Of.IsOptional && !move.Of.MeansSeveral)
            Report(move, $"{animator.Node.Path} has no \"{move.Of}\" below it");

        for (var i = 0; i < nodes.Count; i++)
        {
            if (TargetOf(nodes[i], move.Member) is not { } target)
            {
                if (!move.Of.IsOptional)
                    Report(move, $"{nodes[i].Path} has no \"{move.Member}\" that can be set");
                continue;
            }

            try
            {
                // With a stagger of 0.1 the third node gets a delay of 0.2; a node skipped above
                // still uses up its turn.
                tracks.Add(target.MakeTrack(move, i * move.Stagger, state.Loops ? state.RunSeconds : 0));
            }
            catch (FormatException error)
            {
                Report(move, error.Message);
                return;
            }
        }
    }

    Target? TargetOf(Node node, string name)
    {
        if (name.Equals("active", StringComparison.OrdinalIgnoreCase))
            return Known(node, "active", () => new Target<bool>(node, node, typeof(bool), activeFlag));

        return Find(node, name) is var (owner, member) ? Known(owner, member.Path, () => Target.Make(node, owner, member)) : null;
    }

    Target Known(object owner, string member, Func<Target> make)
    {
        if (!targets.TryGetValue((owner, member), out var target))
            targets[(owner, member)] = target = make();
        return target;
    }

    /// <summary>
    /// The placement comes first, then alpha, then the components in their order; the first
    /// writable member wins. Asking for alpha adds a CanvasGroup to a node that has none, so
    /// binding alone can change the node.
    /// </summary>
    static (object Owner, Member Member)? Find(Node node, string name)
    {
        var members = node.World.Members;
        if (members.Find(typeof(Placement), name) is { CanWrite: true } ofPlacement)
            return (node.Placement, ofPlacement);

        // An object fades with all that lies on it.
        if (name.Equals(nameof(CanvasGroup.Alpha), StringComparison.OrdinalIgnoreCase))
            return (node.Get<CanvasGroup>() ?? node.Add<CanvasGroup>(), members.Find(typeof(CanvasGroup), name)!);

        foreach (var component in node.Components)
        {
            var type = component.GetType();
            // For a component of type Label, "Label.Color" becomes "Color"; other types are asked
            // for the whole name.
            var path = name.StartsWith(type.Name + '.', StringComparison.Ordinal) ? name[(type.Name.Length + 1)..] : name;
            if (members.Find(type, path) is { CanWrite: true } member)
                return (component, member);
        }

        return null;
    }

    // A clip serves many animators: what one of them lacks may be there in the next.
    void Report(Move move, string fault)
    {
        // The mark lies on the move, which all animators of the file share, so only its first
        // fault is written, however often it is bound.
        if (!move.IsReported)
            animator.World.Files.Faults.Report(move.Place, fault, "it does not move");
        move.IsReported = true;
    }
}
