using System.Globalization;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells how fine the screen is.</summary>
public class PPI_VIEWER : Component
{
    public Label text = null!;

    protected override void OnEnabled() => text.Text = World.Screen.DotsPerInch.ToString(CultureInfo.InvariantCulture) + " PPI";
}
