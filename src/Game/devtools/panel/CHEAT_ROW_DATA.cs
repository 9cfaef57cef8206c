using System.Reflection;

namespace Kelvo.Game;

/// <summary>An object and what can be tried out with it.</summary>
public record CHEAT_ROW_DATA(string title, Component component, IReadOnlyList<CHEAT_METHOD_DATA> cheat_methods);

/// <param name="label_method_info">Gives the title anew in each frame.</param>
public record CHEAT_METHOD_DATA(string title, bool hide_on_press, MethodInfo method_info, MethodInfo? label_method_info);
