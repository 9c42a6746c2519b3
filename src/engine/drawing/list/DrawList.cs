/*
 * Turns the renderers of a frame into a flat list of entries, joins their triangles into draw
 * calls and groups the calls into one pass for each camera. Build does the planning: it prepares
 * geometry, culls and sorts for each camera, gives every entry its range in the vertex and index
 * buffers, and compares the result with the last frame. Fill then writes into those ranges, so it
 * has to follow Build, with room for VertexCount and IndexCount. Two entry lists take turns as
 * this frame's and the last one's.
 */
using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// All triangles of a frame in the order in which they are drawn: camera by camera, each by queue, sorting order, distance and hierarchy.
/// </summary>
public sealed class DrawList
{
    private static readonly Comparison<Camera> byOrder = static (a, b) => a.Order.CompareTo(b.Order);

    private readonly List<Camera> cameras = [];
    private readonly List<CameraPass> passes = [];
    private readonly List<DrawCall> calls = [];
    private List<DrawEntry> entries = [];
    private List<DrawEntry> before = [];
    private StillLayers? layers;

    /// <summary>The last picture of a scene goes with it, also when nobody sees the next one's.</summary>
    public DrawList() => World.Current.Scenes.SceneLoaded += _ =>
    {
        entries.Clear();
        before.Clear();
        cameras.Clear();
        passes.Clear();
        calls.Clear();
    };

    public ReadOnlySpan<CameraPass> Passes => CollectionsMarshal.AsSpan(passes);
    public ReadOnlySpan<DrawCall> Calls => CollectionsMarshal.AsSpan(calls);
    public int VertexCount { get; private set; }

    /// <summary>The number of indices, not counting quads, which share one index buffer.</summary>
    public int IndexCount { get; private set; }

    /// <summary>Whether vertices or indices differ from the last frame's. If not, those can be drawn again.</summary>
    public bool IsChanged { get; private set; }

    /// <summary>What has stood still for a while, in order. Nothing unless <see cref="FindLayers"/> was called.</summary>
    public ReadOnlySpan<DrawLayer> Layers => layers is null ? [] : layers.Found;

    /// <summary>From now on it looks for neighbours that stand still.</summary>
    public void FindLayers() => layers ??= new();

    public void Build()
    {
        var order = World.State<DrawOrder>();
        SortCameras(order.Cameras);
        Prepare(order.Renderers);
        (entries, before) = (before, entries);
        // After the swap this is the list from two builds ago, whose memory is used again, while
        // the last frame's stays in before for Place to compare with.
        entries.Clear();
        passes.Clear();
        calls.Clear();
        (VertexCount, IndexCount, IsChanged) = (0, 0, false);
        layers?.Begin();
        foreach (var camera in cameras) Add(camera, order.Renderers);
        // Place finds differences only at positions that exist now. When five entries shrink to
        // the first three, unchanged, only the count tells.
        IsChanged |= entries.Count != before.Count;
    }

    /// <summary>Writes all vertices, in world space, and the indices of what is no rectangle.</summary>
    public void Fill(Span<Vertex> vertices, Span<int> indices)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
        {
            var geometry = entry.Renderer.Geometry;
            var target = vertices.Slice(entry.FirstVertex, geometry.VertexCount);
            if (entry.Renderer.IsInWorld) geometry.Vertices.CopyTo(target);
            else Geometry.Place(geometry.Vertices, target, entry.Renderer.Transform.ToWorld);
            // Quads need nothing written here: their FirstIndex points into the shared index
            // buffer, not into this span.
            if (!geometry.IsQuads) geometry.CopyIndices(indices.Slice(entry.FirstIndex, geometry.IndexCount), entry.FirstVertex);
        }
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

    /// <summary>
    /// Prepares a renderer at most once for each Build, for the first camera in drawing order that
    /// shows its layer; further cameras draw the same geometry. Where none shows it, IsShown stays
    /// false and Add passes over it.
    /// </summary>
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
        var toClip = camera.View * camera.Projection;
        var isSorted = true;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (!renderer.IsShown || renderer.Geometry.IndexCount == 0 || !camera.Shows(renderer.SceneObject.Layer)) continue;
            if (renderer.Geometry.IsOutside(renderer.IsInWorld ? toClip : renderer.Transform.ToWorld * toClip)) continue;
            // Depth along the view direction, not the straight distance. Under an orthographic
            // camera it is 0 for all, which leaves the order to the other criteria.
            var distance = camera.IsOrthographic ? 0 : Vector3.Dot(renderer.Transform.Position - eye, forward);
            var entry = new DrawEntry(renderer, distance);
            isSorted = isSorted && (entries.Count == first || entries[^1].CompareTo(entry) <= 0);
            entries.Add(entry);
        }
        // The span points into the list itself, so sorting and Place change the stored entries.
        // Nothing may be added to the list while it is in use.
        var added = CollectionsMarshal.AsSpan(entries)[first..];
        if (!isSorted) added.Sort();
        // Calls before this index are closed for joining. It starts at the camera's first call, so
        // no call reaches across two passes, and moves up where a still layer begins or ends.
        var firstToJoin = firstCall;
        for (var i = 0; i < added.Length; i++)
        {
            Place(ref added[i], first + i);
            if (layers?.Follow(added[i].Renderer, camera, calls.Count) == true) firstToJoin = calls.Count;
            AddCalls(added[i], camera, firstToJoin);
        }
        layers?.End(calls.Count);
        passes.Add(new CameraPass(camera, firstCall, calls.Count));
    }

    private void Place(ref DrawEntry entry, int position)
    {
        var (geometry, transform) = (entry.Renderer.Geometry, entry.Renderer.Transform);
        if (geometry.IsQuads)
        {
            // The indices that all quads share know corners only in fours, from the list's beginning on.
            VertexCount = (VertexCount + 3) & ~3;
            // Six indices for every four corners: with 5 vertices so far, the count is rounded up
            // to 8, and these quads start at index 8 / 4 * 6 = 12.
            entry.FirstIndex = VertexCount / 4 * 6;
        }
        else
        {
            entry.FirstIndex = IndexCount;
            IndexCount += geometry.IndexCount;
        }
        entry.FirstVertex = VertexCount;
        (entry.GeometryVersion, entry.PlaceVersion) = (geometry.Version, entry.Renderer.IsInWorld ? 0 : transform.Version);
        // Geometry in world space got a place version of 0, as Fill copies it without the
        // transform and a moved object alone changes none of its vertices.
        VertexCount += geometry.VertexCount;
        IsChanged |= position >= before.Count || !before[position].IsSameAs(entry);
    }

    private void AddCalls(in DrawEntry entry, Camera camera, int firstToJoin)
    {
        var renderer = entry.Renderer;
        var clip = renderer.ClipOnScreen(camera);
        var fade = clip is { } shown ? renderer.Fade * shown.Height : default;
        var parts = renderer.Geometry.Parts;
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            // A part ends where the next one begins, and the last at the geometry's end: parts
            // from 0 and 12 with 30 indices in all have 12 and 18.
            var indexCount = (i + 1 < parts.Length ? parts[i + 1].FirstIndex : renderer.Geometry.IndexCount) - part.FirstIndex;
            if (indexCount == 0) continue;
            var material = renderer.MaterialOf(i, part.Material);
            if (calls.Count > firstToJoin)
            {
                ref var last = ref CollectionsMarshal.AsSpan(calls)[^1];
                if (last.IsQuads == renderer.Geometry.IsQuads && last.Clip == clip && Maths.Same(last.Fade, fade)
                    && (ReferenceEquals(last.Material, material)
                        || last.Material is not null && material is not null && last.Material.LooksLike(material)))
                {
                    // Only the count grows, so the new indices have to follow directly on the
                    // call's own. Place lays out neighbours of one kind that way: a call from 12
                    // with 6 indices goes on at 18.
                    last.IndexCount += indexCount;
                    continue;
                }
            }
            calls.Add(new DrawCall
            {
                Material = material,
                Clip = clip,
                Fade = fade,
                IsQuads = renderer.Geometry.IsQuads,
                FirstIndex = entry.FirstIndex + part.FirstIndex,
                IndexCount = indexCount
            });
        }
    }
}
