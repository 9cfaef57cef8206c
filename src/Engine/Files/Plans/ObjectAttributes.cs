/*
 * Picks out the attributes that belong to the object itself and reads their final text into its
 * NodePlan. TreePlanner asks Has first and calls Read just for those, so a name must stand in
 * both: the switch passes over an unknown one silently.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Kelvo.Engine.Files.Plans;

/// <summary>The attributes that every object has, whether it is a plain one or made from a template.</summary>
static class ObjectAttributes
{
    public static bool Has(XAttribute attribute) =>
        attribute.Name.LocalName is "name" or "active" or "rect" or "scale" or "rotation" or "pivot";

    public static void Read(string name, string text, NodePlan node, FileScope scope)
    {
        switch (name)
        {
            case "name":
                node.NameIn(scope, text);
                break;
            case "active":
                node.Active = TextValues.Read<bool>(text);
                break;
            case "rect":
                // The node can have a rect by now, as a template's topmost element is read before
                // the element that uses it.
                node.Rect = RectText.Read(text).WithSizeOf(node.Rect);
                break;
            case "scale":
                node.Scale = TextValues.Read<Vector2>(text);
                break;
            case "rotation":
                node.Rotation = TextValues.Read<float>(text);
                break;
            case "pivot":
                node.Pivot = TextValues.Read<Vector2>(text);
                break;
        }
    }
}
