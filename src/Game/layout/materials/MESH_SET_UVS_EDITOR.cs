namespace Kelvo.Game;

/// <summary>Has another component choose its tile in each frame.</summary>
public class MESH_SET_UVS_EDITOR : Component
{
    public MESH_SET_UVS? MSUVs;

    protected override void OnStep() => MSUVs?.set_uvs();
}
