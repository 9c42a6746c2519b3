namespace ONYR.Presentation;

/// <summary>Gives meshes a fixed place in the drawing order, with materials of their own. At present only a gallery has one.</summary>
public sealed class RenderQueueAdjuster : ComponentBase
{
    [Authored] public MeshRenderer?[]? MeshRendererArray { get; set; }
    [Authored] public int RenderQueueValue { get; set; }

    protected override void Created() => SetAllRenderQueue();

    public void SetAllRenderQueue()
    {
        foreach (var renderer in MeshRendererArray ?? [])
            if (renderer.Exists()) SetRenderQueue(renderer);
    }

    public void SetRenderQueue(MeshRenderer renderer) => renderer.Materials = Array.ConvertAll(renderer.Materials, material =>
    {
        var copy = material.Copy();
        copy.Queue = RenderQueueValue;
        return copy;
    });
}
