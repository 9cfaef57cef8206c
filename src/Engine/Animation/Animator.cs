using System.Text.RegularExpressions;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Animation;

/// <summary>
/// Plays the states of a file under Assets/Animations on the nodes at and below its own. What a state does not move is as
/// the scene has it. A state is seen and is the current one as soon as it is played.
/// </summary>
public sealed partial class Animator : Component
{
    readonly List<LayerPlayer> layers = [];
    readonly HashSet<string> triggers = [];
    readonly HashSet<string> flags = [];
    string states = "";
    StateMachine? machine;
    Binder binder;

    public Animator() => binder = new Binder(this);

    /// <summary>The file's address below Assets/Animations. Another one can be set at any time.</summary>
    [NameOf(typeof(StateMachine))]
    public string States
    {
        get => states;
        set
        {
            if (states == value)
                return;

            states = value;
            if (machine != null)
                Rebind();
        }
    }

    /// <summary>The state in which it starts whenever its node is switched on, if not the first one of the file.</summary>
    public string First { get; set; } = "";

    /// <summary>1 is normal; 0 keeps the picture that is shown.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Goes on where it was when its node is switched on again; otherwise it starts in its first states.</summary>
    public bool KeepsState { get; set; }

    public int LayerCount => Layers.Count;

    List<LayerPlayer> Layers
    {
        get
        {
            if (machine == null)
            {
                machine = World.Animators.Load(states);
                layers.AddRange(machine.Layers.Select(layer => new LayerPlayer(this, layer)));
                Reset();
            }

            return layers;
        }
    }

    /// <summary>
    /// Makes a state the current one, also if it already is. On a node that is switched off it waits until that is on.
    /// </summary>
    /// <param name="layer">-1: the first layer that has the state.</param>
    /// <param name="start">0 is the state's start, 1 its end. Calls that lie before it are left out.</param>
    public void Play(string state, int layer = -1, float start = 0)
    {
        var player = LayerAt(layer >= 0 ? layer : Math.Max(0, Layers.FindIndex(each => each.Layer.Find(state) != null)));
        player.Enter(StateOf(player, state), start);
        if (IsActiveAndEnabled)
            player.Show(binder);
    }

    public AnimatorState Current(int layer = 0) => LayerAt(layer).State;

    public bool IsIn(string state, int layer = 0) => Current(layer).Name == state;

    /// <param name="layer">-1: any layer.</param>
    public bool HasState(string state, int layer = -1) =>
        layer < 0 ? Layers.Exists(each => each.Layer.Find(state) != null) : layer < Layers.Count && Layers[layer].Layer.Find(state) != null;

    /// <summary>Leads to the state of that trigger with the next frame, unless it is reset before.</summary>
    public void SetTrigger(string trigger) => triggers.Add(trigger);

    public void ResetTrigger(string trigger) => triggers.Remove(trigger);

    public bool GetFlag(string flag) => flags.Contains(flag);

    /// <summary>As long as a flag is set, its layer stays in the state of that flag.</summary>
    public void SetFlag(string flag, bool set)
    {
        if (set)
            flags.Add(flag);
        else
            flags.Remove(flag);
    }

    /// <summary>Puts everything back as the scene has it, looks for the nodes anew and starts in the first states.</summary>
    public void Rebind()
    {
        binder.RestoreAll();
        binder = new Binder(this);
        layers.Clear();
        machine = null;
        if (IsActiveAndEnabled)
            Show();
    }

    protected internal override void OnEnabled()
    {
        World.Animators.Add(this);
        Show();
    }

    protected internal override void OnDisabled()
    {
        World.Animators.Remove(this);
        // Switched off by itself, it only pauses.
        if (KeepsState || !Enabled)
            return;

        triggers.Clear();
        flags.Clear();
        Reset();
    }

    internal void Step()
    {
        FollowTriggersAndFlags();
        var seconds = World.Clock.FrameSeconds * Speed;
        if (seconds <= 0)
            return;

        for (var i = 0; i < layers.Count && IsActiveAndEnabled; i++)
            layers[i].Step(seconds, binder);
    }

    internal void Invoke(Call call)
    {
        var isKnown = false;
        foreach (var component in Node.Components.ToArray())
        {
            if (World.Members.FindOperation(component.GetType(), call.Operation, call.Argument == null ? 0 : 1) is not { } operation)
                continue;

            isKnown = true;
            if (component.IsAlive)
                Lifecycle.Guard(component, () => call.Invoke(component, operation));
        }

        if (!isKnown && !call.Optional)
            ReportUnknown(call);
    }

    /// <summary>
    /// The state of that name. A missing one takes no time and calls "..._anim_finished" at its end, so that whoever waits
    /// for it goes on.
    /// </summary>
    internal State StateOf(LayerPlayer player, string name) =>
        player.Layer.Find(name) ?? World.Animators.MakeMissing(machine!, name, $"{SmallLetters(name)}_anim_finished");

    void Reset()
    {
        foreach (var layer in Layers)
            layer.Reset();
        if (First != "" && Layers.Count > 0)
            Layers[0].Enter(StateOf(Layers[0], First), 0);
    }

    void Show()
    {
        // What is shown may make others play something here, even on a further layer.
        for (var i = 0; i < Layers.Count; i++)
            layers[i].Show(binder);
    }

    void FollowTriggersAndFlags()
    {
        foreach (var trigger in triggers.Count == 0 ? [] : triggers.ToArray())
        {
            triggers.Remove(trigger);
            if (!Follow(state => state.Trigger == trigger))
                World.Files.Faults.Report(machine!.Place, $"no state has the trigger \"{trigger}\" that {Node.Path} sets", "nothing is played");
        }

        if (flags.Count > 0)
            Follow(state => state.Flag != null && flags.Contains(state.Flag));
    }

    bool Follow(Func<State, bool> leadsTo)
    {
        var isKnown = false;
        for (var i = 0; i < layers.Count; i++)
            isKnown |= layers[i].Follow(leadsTo, binder);
        return isKnown;
    }

    LayerPlayer LayerAt(int index)
    {
        while (Layers.Count <= index)
            layers.Add(new LayerPlayer(this, StateLayer.Empty));
        return layers[index];
    }

    static string SmallLetters(string name) => WordStart().Replace(name, "_").ToLowerInvariant();

    [GeneratedRegex("(?<=[a-z0-9])(?=[A-Z])")]
    private static partial Regex WordStart();
}
