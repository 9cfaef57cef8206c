/*
 * Swaps the label's material only when set_material is called; an index outside the array leaves
 * the present one in place.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Gives a text one of several materials.</summary>
public class RICH_TEXT_SET_MATERIAL : Component
{
    public Label? target;
    public Material[] materials = [];
    public int matIndex;

    public void set_material()
    {
        if (target != null && matIndex >= 0 && matIndex < materials.Length)
            target.Material = materials[matIndex];
    }
}
