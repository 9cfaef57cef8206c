using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Says for each corner of the quad on the object which point of the picture it shows.</summary>
public class MESH_SET_UVS_SPECIFIC : Component
{
    public List<Vector2> uvs = [];

    protected override void OnStep()
    {
        if (uvs.Count == Quad.Corners)
            Node.Get<Quad>()?.Points = uvs;
    }
}
