/*
 * Recolours a warning's layers by their place in rendererList, empties a layer's mesh and starts a
 * view without times.
 */
namespace ONYR.UI.Utility.Battle;

public partial class AttackAreaController
{
    /// <summary>A place in the list of layers.</summary>
    public enum RendererType { ALL = -1, FRAME, INNER, BACK }

    public Geometry GetMesh(int index) => rendererList[index].Mesh;

    public void SetVertexColor(Colour color, RendererType type)
    {
        for (var i = 0; i < MeshCount; i++)
            if (type == RendererType.ALL || (int)type == i) SetMeshColor(GetMesh(i), color);
    }
}

public partial class AttackAreaRendererBase
{
    public void Init() => Mesh.Clear();
}

public partial class AttackAreaView
{
    /// <summary>
    /// Zero times show it at the next Frame and keep it until StopView.
    /// </summary>
    public void StartView(SceneObject? trackTarget) => StartView(0, 0, trackTarget);
}
