using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <summary>Marks an operation without arguments that developers can run from the admin panel or by a key.</summary>
/// <param name="button_title">Without one, the operation's own name is shown.</param>
/// <param name="hide_on_press">Whether the panel closes when the cheat is run.</param>
/// <param name="label_method_name">An operation of the same component that gives the title anew for each frame.</param>
/// <param name="cheat_key">Runs the cheat together with the right Alt key.</param>
[AttributeUsage(AttributeTargets.Method)]
public class CheatAttribute(string button_title = "", bool hide_on_press = false, string label_method_name = "", Key cheat_key = Key.Unknown)
    : Attribute
{
    public string button_title { get; } = button_title;

    public bool hide_on_press { get; } = hide_on_press;

    public string label_method_name { get; } = label_method_name;

    public Key cheat_key { get; } = cheat_key;
}
