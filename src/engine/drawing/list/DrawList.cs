using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// All triangles of a frame in the order in which they are drawn: camera by camera, each by queue, sorting order, distance and hierarchy.
/// What did not change since the last frame is not copied again.
/// </summary>
public sealed class DrawList
{
    private static readonly Comparison<Camera> byOrder = static (a, b) => a.Order.CompareTo(b.Order);

    private readonly List<Camera> cameras = [];
    private readonly List<CameraPass> passes = [];
    private readonly List<DrawCall> calls = [];
    private List<DrawEntry> entries = [];
    private List<DrawEntry> before = [];
    private Vertex[] vertices = new Vertex[1024];
    private int[] indices = new int[1024];
    private int vertexCount;
    private int indexCount;

    public ReadOnlySpan<CameraPass> Passes => CollectionsMarshal.AsSpan(passes);
    public ReadOnlySpan<DrawCall> Calls => CollectionsMarshal.AsSpan(calls);
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <summary>Whether vertices or indices differ from the last frame's.</summary>
    public bool IsChanged { get; private set; }

    public void Build()
    {
        var order = World.State<DrawOrder>();
        SortCameras(order.Cameras);
        Prepare(order.Renderers);
        (entries, before) = (before, entries);
        entries.Clear();
        passes.Clear();
        calls.Clear();
        var (oldVertexCount, oldIndexCount) = (vertexCount, indexCount);
        vertexCount = indexCount = 0;
        IsChanged = false;
        foreach (var camera in cameras) Add(camera, order.Renderers);
        IsChanged |= vertexCount != oldVertexCount || indexCount != oldIndexCount;
    }

    private void SortCameras(List<Camera> all)
    {
        cameras.Clear();
        foreach (var camera in all)
        {
            // Few cameras, and equals keep their order.
            var at = cameras.Count;
            while (at > 0 && byOrder(cameras[at - 1], camera) > 0) at--;
            cameras.Insert(at, camera);
        }
    }

    private void Prepare(List<Renderer> renderers)
    {
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            renderer.IsShown = false;
            foreach (var camera in cameras)
            {
                if (!camera.Shows(renderer.SceneObject.Layer)) continue;
                renderer.IsShown = true;
                try { renderer.Prepare(camera); }
                catch (Exception e) { Log.Exception(e, renderer.ToString()); }
                break;
            }
        }
    }

    private void Add(Camera camera, List<Renderer> renderers)
    {
        var first = entries.Count;
        var firstCall = calls.Count;
        var (eye, forward) = (camera.Transform.Position, camera.Transform.Forward);
        var isSorted = true;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (!renderer.IsShown || renderer.Geometry.IndexCount == 0 || !camera.Shows(renderer.SceneObject.Layer)) continue;
            var distance = camera.IsOrthographic ? 0 : Vector3.Dot(renderer.Transform.Position - eye, forward);
            var entry = new DrawEntry(renderer, distance);
            isSorted = isSorted && (entries.Count == first || entries[^1].CompareTo(entry) <= 0);
            entries.Add(entry);
        }
        var added = CollectionsMarshal.AsSpan(entries)[first..];
        if (!isSorted) added.Sort();
        for (var i = 0; i < added.Length; i++)
        {
            Copy(ref added[i], first + i);
            AddCalls(added[i], camera, firstCall);
        }
        passes.Add(new CameraPass(camera, firstCall, calls.Count));
    }

    private void Copy(ref DrawEntry entry, int position)
    {
        var (geometry, transform) = (entry.Renderer.Geometry, entry.Renderer.Transform);
        var place = transform.ToWorld;
        (entry.FirstVertex, entry.FirstIndex) = (vertexCount, indexCount);
        (entry.GeometryVersion, entry.PlaceVersion) = (geometry.Version, entry.Renderer.IsInWorld ? 0 : transform.Version);
        vertexCount += geometry.VertexCount;
        indexCount += geometry.IndexCount;
        if (position < before.Count && before[position].IsSameAs(entry)) return;
        IsChanged = true;
        if (vertexCount > vertices.Length) Array.Resize(ref vertices, Math.Max(vertexCount, vertices.Length * 2));
        if (indexCount > indices.Length) Array.Resize(ref indices, Math.Max(indexCount, indices.Length * 2));
        var target = vertices.AsSpan(entry.FirstVertex, geometry.VertexCount);
        if (entry.Renderer.IsInWorld) geometry.Vertices.CopyTo(target);
        else Geometry.Place(geometry.Vertices, target, place);
        Geometry.Shift(geometry.Indices, indices.AsSpan(entry.FirstIndex, geometry.IndexCount), entry.FirstVertex);
    }

    private void AddCalls(in DrawEntry entry, Camera camera, int firstCall)
    {
        var renderer = entry.Renderer;
        Rect? clip = renderer.Clip is { } region ? OnScreen(region, camera) : null;
        var parts = renderer.Geometry.Parts;
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            if (part.IndexCount == 0) continue;
            var material = renderer.MaterialOf(i, part.Material);
            if (calls.Count > firstCall)
            {
                ref var last = ref CollectionsMarshal.AsSpan(calls)[^1];
                if (last.Clip == clip && (ReferenceEquals(last.Material, material) || last.Material is not null && material is not null && last.Material.LooksLike(material)))
                {
                    last.IndexCount += part.IndexCount;
                    continue;
                }
            }
            calls.Add(new DrawCall { Material = material, Clip = clip, FirstIndex = entry.FirstIndex + part.FirstIndex, IndexCount = part.IndexCount });
        }
    }

    private static Rect OnScreen(Rect region, Camera camera)
    {
        var (a, b) = (camera.WorldToScreen(new(region.X, region.Y, 0)), camera.WorldToScreen(new(region.Right, region.Top, 0)));
        return Rect.Between(a.X, a.Y, b.X, b.Y);
    }
}
