using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Particles that are blown along when a list is thrown.</summary>
public class PARTICLE_SPEED_BY_SCROLL_VELOCITY : Component
{
    public ScrollView scroll_rect = null!;
    public Particles particle_system = null!;
    public float factor;

    public void set_particle_speeds() => particle_system.Gravity = -scroll_rect.Speed.Y * factor;
}
