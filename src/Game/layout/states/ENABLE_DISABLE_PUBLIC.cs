namespace Kelvo.Game;

/// <summary>Switches an object on or off when a control or an animation asks for it.</summary>
public class ENABLE_DISABLE_PUBLIC : Component
{
    public Node? target;

    public void EnableMe() => UTILITIES.show_object_if_not_null(target);

    public void DisableMe() => UTILITIES.hide_object_if_not_null(target);
}

/// <summary>The same for one of several objects, by its number.</summary>
public class ENABLE_DISABLE_PUBLIC_SPECIFIC : Component
{
    public Node[] target = [];

    public void Enable(int index) => UTILITIES.show_object_if_not_null(target.ElementAtOrDefault(index));

    public void Disable(int index) => UTILITIES.hide_object_if_not_null(target.ElementAtOrDefault(index));
}
