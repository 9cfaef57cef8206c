namespace Kelvo.Game;

/// <remarks>A template is what a scene names in a field, such as the row of a list. It also says where its instances lie.</remarks>
public partial class UTILITIES
{
    public static Node create_instance(Node template, Node parent) => ENGINE.world.Files.Copy(template, parent);

    /// <summary>For fields that name the component by which the template is used.</summary>
    public static T create_instance<T>(T template, Node parent) where T : Component =>
        create_instance(template.Node, parent).Get<T>()!;
}
