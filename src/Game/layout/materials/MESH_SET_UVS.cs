using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Shows one tile of a picture on the quad on the object. The tiles are numbered row by row from the upper left corner, and
/// a pixel is left free above and to the left of each.
/// </summary>
public class MESH_SET_UVS : Component
{
    const int GUTTER = 1;

    /// <summary>An animation changes the tile.</summary>
    public bool update;

    /// <summary>In pixels.</summary>
    public Vector2 texSize;
    public int texIndex;

    public void set_uvs()
    {
        if (Node.Get<Quad>() is not { Material.Picture.Size: var atlas } mesh || texSize.X <= 0 || texSize.X > atlas.Width)
            return;

        var (row, column) = Math.DivRem(texIndex, (int)(atlas.Width / texSize.X));
        var left = column * (texSize.X + GUTTER) + GUTTER;
        var top = row * (texSize.Y + GUTTER) + GUTTER;
        var size = new Vector2(atlas.Width, atlas.Height);
        var min = new Vector2(left, atlas.Height - top - texSize.Y) / size;
        var max = new Vector2(left + texSize.X, atlas.Height - top) / size;
        mesh.Points = [min, max, new Vector2(max.X, min.Y), new Vector2(min.X, max.Y)];
    }

    protected override void OnStep()
    {
        if (update)
            set_uvs();
    }
}
