using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>"Skip" belongs to no screen: it lies still while they take turns, and can be pressed meanwhile.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    const int SKIP_ORDER = 20;

    /// <summary>Over the black image, which holds all other input back.</summary>
    const int SKIP_ORDER_BETWEEN_SCREENS = 10_001;

    public Canvas skip_canvas = null!;

    public override void skip_button_pressed()
    {
        if (!ladder.obj.new_ladder)
            individual_prowle.obj.skip_to_next_question();

        hide_skip_button();
        ladder.obj.skip_button_pressed();
    }

    void set_up_skip_button() => individual_prowle.obj.skip_button = ladder.obj.skip_button = skip_button!.Get<Button>();

    void keep_skip_in_reach(bool is_between_screens) =>
        skip_canvas.SortingOrder = is_between_screens && !pause_menu.obj.is_active ? SKIP_ORDER_BETWEEN_SCREENS : SKIP_ORDER;
}
