/*
 * Builds the list of cheats anew whenever the panel is enabled. It gathers the components of the
 * active and the kept scenes, groups them by type and asks CHEAT_MANAGER what each one offers.
 * Every component with at least one cheat becomes a CHEAT_ROW_DATA, from which a row is created.
 * Objects that appear later are missing until the panel is enabled again.
 */
using System.Reflection;

namespace Kelvo.Game;

/// <summary>Lists the cheats of all objects that are active when it is opened.</summary>
public class ADMIN_CHEATS_PANEL : Component
{
    const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public Node cheat_row_container = null!;
    public ADMIN_CHEAT_ROW cheat_row_prefab = null!;

    CHEAT_ROW_DATA[] cheat_row_datas = [];

    protected override void OnEnabled()
    {
        if (!CHEAT_MANAGER.cheats_enabled)
            return;

        var components = World.Scenes.Active.Roots.Concat(World.Scenes.Kept.Roots).SelectMany(root => root.GetAllBelow<Component>()).ToArray();
        cheat_row_datas =
        [
            .. components.ToLookup(component => component.GetType()).SelectMany(make_rows).OrderBy(row => row.title, StringComparer.Ordinal),
        ];
        update_cheats_panel();
    }

    void update_cheats_panel()
    {
        remove_cheat_rows();

        foreach (var data in cheat_row_datas)
            UTILITIES.create_instance(cheat_row_prefab, cheat_row_container).init(data);
    }

    void remove_cheat_rows() => cheat_row_container.destroy_children();

    static IEnumerable<CHEAT_ROW_DATA> make_rows(IGrouping<Type, Component> components)
    {
        var title = components.Key.Name;
        // True from the second component of a type on, whether or not the others have cheats. Two
        // of them on nodes A and B get the type's name with "(A)" and "(B)" after it, while a
        // single one gets the bare name.
        var needs_name = components.Skip(1).Any();

        return
            from component in components
            let cheats = CHEAT_MANAGER.get_cheats(component).Select(found => make_cheat(found.cheat, found.operation)).ToArray()
            where cheats.Length > 0
            select new CHEAT_ROW_DATA(needs_name ? $"{title} ({component.Node.Name})" : title, component, cheats);
    }

    static CHEAT_METHOD_DATA make_cheat(CheatAttribute cheat, MethodInfo operation)
    {
        // Searched on the declaring type, because a private method of a base class is not found
        // through a derived one. The empty list of types picks the overload without parameters.
        var label = operation.DeclaringType!.GetMethod(cheat.label_method_name, ANY, []);

        // A label method that returns anything but a string is dropped here, as the row casts its
        // result to string.
        return new(
            cheat.button_title == "" ? operation.Name : cheat.button_title,
            cheat.hide_on_press,
            operation,
            label?.ReturnType == typeof(string) ? label : null);
    }
}
