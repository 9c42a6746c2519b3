/*
 * Copies the shape numbers of a status to every layer, rebuilds their meshes from them, then
 * moves, turns and scales the root if there is one.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The layers that one warning is drawn in.</summary>
public sealed partial class AttackAreaController : ComponentBase
{
    /// <summary>Takes the place that the status gives.</summary>
    [Authored] public SceneObject? root { get; set; }
    [Authored] public List<AttackAreaRendererBase> rendererList { get; set; } = [];

    public int MeshCount => rendererList.Count;

    /// <summary>
    /// Writes into the vertices themselves, so the colour lasts only until the next ReDraw, which
    /// makes the corners white again.
    /// </summary>
    public static void SetMeshColor(Geometry mesh, Colour color)
    {
        foreach (ref var vertex in mesh.Vertices) vertex.Colour = color.Packed;
        mesh.Changed();
    }

    public void SetStatus(AttackAreaStatus status)
    {
        for (var i = 0; i < MeshCount; i++) SetStatus(status, i);
        ReDraw();
        if (!root.Exists()) return;
        (root.Transform.LocalPosition, root.Transform.LocalEuler, root.Transform.LocalScale) =
            (status.position, status.rotation, status.scale);
    }

    /// <summary>
    /// Rebuilds nothing here, so ReDraw must follow. IsLine and Frame aren't copied: each layer
    /// keeps its own.
    /// </summary>
    public void SetStatus(AttackAreaStatus status, int index)
    {
        var layer = rendererList[index];
        (layer.Division, layer.Cut, layer.Radius, layer.Hole) = (status.Division, status.Cut, status.Radius, status.Hole);
        (layer.Length, layer.Width, layer.AnimationSpeed) = (status.Length, status.Width, status.AnimationSpeed);
    }

    public void ReDraw()
    {
        foreach (var layer in rendererList) layer.CreateMesh();
    }
}
