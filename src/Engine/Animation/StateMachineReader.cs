using System.Xml;
using System.Xml.Linq;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Animation;

/// <summary>
/// Reads a state machine. A file has states, the first of which is the default, and a Layer with further states for each
/// layer that plays beside them:
/// <code>
/// &lt;Animation&gt;
///   &lt;State name="Off"/&gt;
///   &lt;State name="Appear" next="On"&gt;
///     &lt;Move of="#panel" scale="0.8 to 1" seconds="0.26" ease="back"/&gt;
///     &lt;Call operation="appear_anim_finished"/&gt;
///   &lt;/State&gt;
///   &lt;State name="On"/&gt;
/// &lt;/Animation&gt;
/// </code>
/// A move names members with their values from first to last; one value holds for the whole state. A Layer can take its
/// states from the first layer of another file: <c>&lt;Layer from="Button"/&gt;</c>.
/// </summary>
sealed class StateMachineReader(DesignDocument document, FileFaults faults, Func<string, StateMachine> load)
{
    static readonly string[] stateAttributes = ["name", "seconds", "loops", "next", "trigger", "flag"];
    static readonly string[] moveAttributes = ["of", "start", "seconds", "stagger", "ease"];
    static readonly string[] callAttributes = ["operation", "at", "argument"];

    public static StateMachine Read(DesignDocument document, FileFaults faults, Func<string, StateMachine> load) =>
        new StateMachineReader(document, faults, load).Read();

    StateMachine Read() => new(document.File, [ReadLayer(document.Root), .. document.Root.Elements("Layer").Select(ReadLayer)]);

    StateLayer ReadLayer(XElement element)
    {
        Check(element, ["from"], ["State", "Layer"]);
        if (Get<string?>(element, "from", null) is { } other)
            return load(other).Layers[0];

        var states = element.Elements("State").Select(ReadState).ToList();
        if (states.Count == 0)
            return StateLayer.Empty;

        var layer = new StateLayer(states);
        foreach (var state in element.Elements("State").Where(state => Get<string?>(state, "next", null) is { } next && layer.Find(next) == null))
            faults.Report(PlaceOf(state), $"there is no state \"{state.Attribute("next")!.Value}\" that could follow", "it ends at once");
        return layer;
    }

    State ReadState(XElement element)
    {
        Check(element, stateAttributes, ["Move", "Call"]);
        return new State(Get(element, "name", ""))
        {
            Seconds = Get<float?>(element, "seconds", null),
            Loops = Get(element, "loops", false),
            Next = Get<string?>(element, "next", null),
            Trigger = Get<string?>(element, "trigger", null),
            Flag = Get<string?>(element, "flag", null),
            Moves = [.. element.Elements("Move").SelectMany(ReadMoves)],
            Calls = [.. element.Elements("Call").Select(ReadCall).OrderBy(call => call.At ?? float.PositiveInfinity)],
        };
    }

    // Whatever is not about the move itself is a member with its values.
    IEnumerable<Move> ReadMoves(XElement element) =>
        from member in element.Attributes()
        where !moveAttributes.Contains(member.Name.LocalName)
        select new Move(new NodePath(Get(element, "of", "")), member.Name.LocalName, member.Value.Split(" to "), PlaceOf(element))
        {
            Start = Get(element, "start", 0f),
            Seconds = Get(element, "seconds", 0f),
            Stagger = Get(element, "stagger", 0f),
            Easing = Get(element, "ease", Easing.Out),
        };

    Call ReadCall(XElement element)
    {
        Check(element, callAttributes, []);
        var operation = Get(element, "operation", "");
        return new Call(
            operation.TrimEnd('?'), Get<float?>(element, "at", null), Get<string?>(element, "argument", null), operation.EndsWith('?'), PlaceOf(element));
    }

    T Get<T>(XElement element, string name, T standard)
    {
        if (element.Attribute(name) is not { } attribute)
            return standard;

        try
        {
            return TextValues.Read<T>(attribute.Value);
        }
        catch (FormatException error)
        {
            faults.Report(PlaceOf(element), $"{name}: {error.Message}", "it is left out");
            return standard;
        }
    }

    void Check(XElement element, string[] attributes, string[] children)
    {
        foreach (var attribute in element.Attributes().Where(attribute => !attributes.Contains(attribute.Name.LocalName)))
            faults.Report(PlaceOf(element), $"{element.Name} has no \"{attribute.Name}\"", "it is left out");
        foreach (var child in element.Elements().Where(child => !children.Contains(child.Name.LocalName)))
            faults.Report(PlaceOf(child), $"{element.Name} has no {child.Name}", "it is left out");
    }

    FilePlace PlaceOf(XElement element) => new(document.File, ((IXmlLineInfo)element).LineNumber);
}
