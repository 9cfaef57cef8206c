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
/// A move names members with their values from first to last; one value holds for the whole state.
/// </summary>
sealed class StateMachineReader(World world, string fileName)
{
    public static StateMachine Read(World world, string file) => new StateMachineReader(world, world.Assets.NameOf(file)).ReadFile(file);

    StateMachine ReadFile(string file)
    {
        try
        {
            var root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
            var others = root.Elements("Layer").ToList();
            foreach (var layer in others)
                layer.Remove();
            return new StateMachine(fileName, [ReadLayer(root), .. others.Select(ReadLayer)]);
        }
        catch (Exception error) when (error is XmlException or IOException)
        {
            Report(fileName, $"{error.Message}; nothing is animated");
            return StateMachine.Empty;
        }
    }

    StateLayer ReadLayer(XElement element)
    {
        var states = element.Elements().Where(child => IsKnown(child, "State")).Select(ReadState).ToList();
        return states.Count > 0 ? new StateLayer(states) : StateLayer.Empty;
    }

    State ReadState(XElement element)
    {
        var parts = element.Elements().Where(child => IsKnown(child, "Move", "Call")).ToLookup(child => child.Name.LocalName);
        var state = new State(Take(element, "name", ""))
        {
            Seconds = Take<float?>(element, "seconds", null),
            Loops = Take(element, "loops", false),
            Next = Take<string?>(element, "next", null),
            Trigger = Take<string?>(element, "trigger", null),
            Flag = Take<string?>(element, "flag", null),
            Moves = [.. parts["Move"].SelectMany(ReadMoves)],
            Calls = [.. parts["Call"].Select(ReadCall).OrderBy(call => call.At ?? float.PositiveInfinity)],
        };
        RefuseRest(element);
        return state;
    }

    IEnumerable<Move> ReadMoves(XElement element)
    {
        var of = new NodePath(Take(element, "of", ""));
        var start = Take(element, "start", 0f);
        var seconds = Take(element, "seconds", 0f);
        var stagger = Take(element, "stagger", 0f);
        var easing = Take(element, "ease", Easing.Out);

        // All other attributes are members.
        return element.Attributes().Select(member => new Move(of, member.Name.LocalName, member.Value.Split(" to "), PlaceOf(element))
        {
            Start = start,
            Seconds = seconds,
            Stagger = stagger,
            Easing = easing,
        });
    }

    Call ReadCall(XElement element)
    {
        var operation = Take(element, "operation", "");
        var call = new Call(operation.TrimEnd('?'), Take<float?>(element, "at", null), Take<string?>(element, "argument", null), operation.EndsWith('?'), PlaceOf(element));
        RefuseRest(element);
        return call;
    }

    T Take<T>(XElement element, string name, T standard)
    {
        if (element.Attribute(name) is not { } attribute)
            return standard;

        attribute.Remove();
        try
        {
            return TextValues.Read<T>(attribute.Value);
        }
        catch (FormatException error)
        {
            Report(PlaceOf(element), $"{name}: {error.Message}; it is left out");
            return standard;
        }
    }

    bool IsKnown(XElement element, params string[] names)
    {
        var isKnown = names.Contains(element.Name.LocalName);
        if (!isKnown)
            Report(PlaceOf(element), $"\"{element.Name}\" is none of {string.Join(", ", names)}; it is left out");
        return isKnown;
    }

    void RefuseRest(XElement element)
    {
        foreach (var attribute in element.Attributes())
            Report(PlaceOf(element), $"{element.Name} has no \"{attribute.Name}\"; it is left out");
    }

    string PlaceOf(XElement element) => $"{fileName}({((IXmlLineInfo)element).LineNumber})";

    void Report(string place, string fault) => world.Log.Error($"{place}: {fault}");
}
