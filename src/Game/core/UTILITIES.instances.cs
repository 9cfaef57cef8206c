using System.Reflection;

namespace Kelvo.Game;

/// <remarks>A template is what a scene names in a field, such as the row of a list. It also says where its instances lie.</remarks>
public partial class UTILITIES
{
    public static Node create_instance(Node template, Node parent) => ENGINE.world.Files.Copy(template, parent);

    /// <summary>For fields that name the component by which the template is used.</summary>
    public static T create_instance<T>(T template, Node parent) where T : Component =>
        create_instance(template.Node, parent).Get<T>()!;

    /// <summary>Lies on its parent as the other object does on its own.</summary>
    public static Node create_instance(Node template, Node parent, Placement transform)
    {
        var instance = create_instance(template, parent);
        instance.Placement.LocalPosition = transform.LocalPosition;
        instance.Placement.Rotation = transform.Rotation;
        return instance;
    }

    /// <summary>Another component with the same public fields.</summary>
    public static T duplicate_component<T>(Node obj, T template_component) where T : Component, new()
    {
        var component = new T();

        foreach (var field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(component, field.GetValue(template_component));

        return obj.Add(component);
    }
}
