using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A badge that comes and goes with an animation.</summary>
public class BREADCRUMB_INDICATOR : Component
{
    public Label? value_label;
    public Animator animator = null!;
    public string breadcrumb_appear_anim = "Appear";
    public string breadcrumb_disappear_anim = "Disappear";

    bool is_active;

    public void show(string count)
    {
        if (!is_active)
        {
            UTILITIES.show_object(this);
            play_anim(breadcrumb_appear_anim);
            is_active = true;
        }

        value_label?.Text = count;
    }

    /// <summary>The animation hides it; the object stays switched on.</summary>
    public void hide()
    {
        if (!is_active)
            return;

        play_anim(breadcrumb_disappear_anim);
        is_active = false;
    }

    public void play_anim(string state_name) => UTILITIES.play_anim(animator, state_name);
}
