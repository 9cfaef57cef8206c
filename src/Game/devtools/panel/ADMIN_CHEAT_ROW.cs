/*
 * Shows one component's cheats as buttons and runs them by reflection. The row is filled once
 * through init, which also works out its expanded height; folding then only switches between that
 * height and the collapsed one. In each step the label methods are called again, so that a
 * button's text can follow the state of the component. The component may be destroyed while the
 * row still exists, so both running and labelling check first that it is alive.
 */
using System.Reflection;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void ADMIN_CHEAT_ROW_HIDE_OVERLAY();

/// <summary>The cheats of one object, a button for each. They can be folded away.</summary>
public class ADMIN_CHEAT_ROW : Component
{
    const float ANGLE_WHEN_COLLAPSED = 90;

    public Label title_label = null!;
    public DYNAMIC_LAYOUT_GRID button_container = null!;
    public Node button_prefab = null!;

    /// <summary>What is seen only while the row is expanded.</summary>
    public Node divider = null!;
    public Node arrow = null!;
    public float collapsed_height;
    public float space_below_buttons;

    /// <summary>
    /// Holds only buttons whose cheat has a label method; the others keep the title that add_button
    /// gave them.
    /// </summary>
    readonly Dictionary<MethodInfo, Label> button_label_methods = [];
    CHEAT_ROW_DATA cheat_row_data = null!;
    float expanded_height;
    bool collapsed;

    /// <summary>A cheat was run that is best seen without the list over it.</summary>
    public static readonly SIGNAL<ADMIN_CHEAT_ROW_HIDE_OVERLAY> hide_overlay_delegate = new();

    /// <summary>
    /// Must be called before the first step, since OnStep reads cheat_row_data, and once per row,
    /// since it adds buttons without removing earlier ones.
    /// </summary>
    public void init(CHEAT_ROW_DATA data)
    {
        cheat_row_data = data;
        title_label.Text = data.title;

        foreach (var cheat in data.cheat_methods)
            add_button(cheat);

        // The layout comes before the height is read, so that the new buttons count. With a
        // collapsed height of 40, buttons of 120 and a space of 10, the expanded row is 170 high.
        button_container.apply_layout();
        expanded_height = collapsed_height + button_container.Placement.Height + space_below_buttons;
        set_height(expanded_height);
        update_labels();
    }

    public void toggle_collapsed()
    {
        if (collapsed)
            expand();
        else
            collapse();
    }

    protected override void OnStep() => update_labels();

    void add_button(CHEAT_METHOD_DATA cheat)
    {
        var button = UTILITIES.create_instance(button_prefab, button_container.Node);
        var label = button.GetBelow<Label>()!;
        label.Text = cheat.title;
        button.Get<Button>()!.Click.Add(() => run(cheat));

        if (cheat.label_method_info != null)
            button_label_methods[cheat.label_method_info] = label;
    }

    void run(CHEAT_METHOD_DATA cheat)
    {
        // With the component gone a press does nothing at all, and the overlay stays open too.
        if (!cheat_row_data.component.IsAlive)
            return;

        call(cheat.method_info);

        if (cheat.hide_on_press)
            hide_overlay_delegate.raise?.Invoke();
    }

    void update_labels()
    {
        if (!cheat_row_data.component.IsAlive)
            return;

        foreach (var (label_method, label) in button_label_methods)
            label.Text = (string)call(label_method)!;
    }

    /// <summary>
    /// No arguments are passed, so the method must have no parameters. The flag lets an exception
    /// from a cheat come through as itself instead of inside a TargetInvocationException.
    /// </summary>
    object? call(MethodInfo operation) => operation.Invoke(cheat_row_data.component, BindingFlags.DoNotWrapExceptions, null, null, null);

    void expand() => fold(is_collapsed: false, expanded_height, angle: 0);

    void collapse() => fold(is_collapsed: true, collapsed_height, ANGLE_WHEN_COLLAPSED);

    void fold(bool is_collapsed, float height, float angle)
    {
        collapsed = is_collapsed;
        divider.SetActive(!is_collapsed);
        arrow.Placement.Rotation = angle;
        set_height(height);
    }

    void set_height(float new_height) => Placement.Height = new_height;
}
