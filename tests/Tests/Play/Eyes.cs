using System.Numerics;
using System.Text.RegularExpressions;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Input;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Play;

/// <summary>What somebody in front of the screen can read and press.</summary>
sealed class Eyes(World world)
{
    const float ClearlySeen = .5f;

    // A button can be half covered and still be pressed where it is free.
    static readonly Vector2[] places = [new(.5f, .5f), new(.25f, .5f), new(.75f, .5f), new(.5f, .2f), new(.5f, .8f)];

    public IEnumerable<string> Texts => Roots.SelectMany(TextsOn);

    /// <summary>In front of all else, and not switched off.</summary>
    public IEnumerable<Pressable> Pressables =>
        from button in Roots.SelectMany(Seen<Component>)
        where TakesPresses(button) && button is not Selectable { Interactable: false }
        let place = PlaceToPress(button.Node)
        where place != null
        select new Pressable(button.Node, button is Selectable ? [.. TextsOn(button.Node)] : [], place.Value);

    /// <summary>The steps of the tutorial that are on the screen.</summary>
    public IEnumerable<TUTORIAL_ID> Lessons => Roots.SelectMany(Seen<TUTORIAL_POPUP>).Select(lesson => (TUTORIAL_ID)lesson.tutorial_id);

    /// <summary>What somebody explains or points at.</summary>
    /// <param name="isInTheWay">Whether nothing else can be pressed meanwhile.</param>
    public IEnumerable<Pressable> PressablesOfLessons(bool isInTheWay) =>
        from canvas in Roots.SelectMany(Seen<TUTORIAL_POPUP>).Where(lesson => lesson.is_in_the_way == isInTheWay).SelectMany(lesson => lesson.extra_highlight_canvases).ToArray()
        from pressable in Pressables
        where pressable.Node.IsAtOrBelow(canvas.Node)
        select pressable;

    /// <summary>Whole words: "the prowler" is not "The Prowle".</summary>
    public bool Reads(string words) => Texts.Any(text => Regex.IsMatch(text, $@"(?<!\w){Regex.Escape(words)}(?!\w)", RegexOptions.IgnoreCase));

    /// <summary>What is written next to a caption with these words.</summary>
    public string? ReadAfter(string caption) => Texts.SkipWhile(text => !text.Contains(caption, StringComparison.Ordinal)).Skip(1).FirstOrDefault();

    IEnumerable<Node> Roots => world.Scenes.Active.Roots.Concat(world.Scenes.Kept.Roots);

    // Fields to write into hear of the press alone, not of the click.
    static bool TakesPresses(Component component) => component is IPointerClickHandler or Selectable;

    static List<T> Seen<T>(Node node) where T : Component
    {
        var seen = new List<T>();
        if (node.Parent?.IsActive ?? true)
            Look(node, OpacityOf(node.Parent), seen);
        return seen;
    }

    static void Look<T>(Node node, float opacityAround, List<T> seen) where T : Component
    {
        var opacity = opacityAround * OwnOpacityOf(node);
        if (!node.ActiveSelf || opacity <= ClearlySeen)
            return;

        seen.AddRange(node.Components.OfType<T>().Where(component => component.IsActiveAndEnabled));
        foreach (var child in node.Children)
            Look(child, opacity, seen);
    }

    // Pictures between the words count as one letter.
    static IEnumerable<string> TextsOn(Node node) =>
        Seen<Label>(node).Select(label => label.ShownText.Replace('\n', ' ').Trim('\uFFFC', ' ')).Where(text => text != "");

    static float OpacityOf(Node? node) => node == null ? 1 : OpacityOf(node.Parent) * OwnOpacityOf(node);

    static float OwnOpacityOf(Node node) => node.Get<CanvasGroup>() is { Enabled: true } group ? group.Alpha : 1;

    Vector2? PlaceToPress(Node button)
    {
        var placement = button.Placement;
        foreach (var place in places)
        {
            var point = Vector2.Transform(placement.Min + (placement.Max - placement.Min) * place, placement.ToScene);
            if (Math.Abs(point.X) < world.Screen.Canvas.X / 2 && Math.Abs(point.Y) < world.Screen.Canvas.Y / 2
                && HandlerAt(point) == button)
            {
                return point;
            }
        }

        return null;
    }

    Node? HandlerAt(Vector2 point)
    {
        for (var node = world.NodeAt(point); node != null; node = node.Parent)
        {
            if (node.Components.Any(component => TakesPresses(component) && component.IsActiveAndEnabled))
                return node;
        }

        return null;
    }
}
