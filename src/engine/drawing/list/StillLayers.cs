using System.IO.Hashing;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// Finds the panels that stand still. Where no graphics card draws, neighbours among them are put together once and then shown as one
/// picture, which costs a fraction of drawing them.
/// </summary>
internal sealed class StillLayers
{
    /// <summary>Frames in which a panel has to look the same: what moves would be put together in vain.</summary>
    private const int Patience = 20;

    /// <summary>Each takes as much memory as the window's picture.</summary>
    private const int Most = 8;

    private readonly XxHash3 hash = new();
    private readonly List<DrawLayer> layers = [];
    private ulong surroundings;

    /// <summary>In the order of the draw list.</summary>
    public ReadOnlySpan<DrawLayer> Found => CollectionsMarshal.AsSpan(layers);

    private bool IsOpen => layers.Count > 0 && layers[^1].EndCall < 0;

    public void Begin()
    {
        layers.Clear();
        Add(Light.Current);
        // Letters may have changed places.
        Add(World.State<Looks>().Version);
        surroundings = Taken();
    }

    /// <summary>Takes the renderer whose calls come next. True where a layer begins or ends: no call may belong to both sides.</summary>
    public bool Follow(Renderer renderer, Camera camera, int nextCall)
    {
        if (!camera.IsOrthographic || renderer is not Panel panel || !IsStill(panel)) return End(nextCall);
        var isNew = !IsOpen;
        if (isNew && layers.Count == Most) return false;
        if (isNew)
        {
            Add(camera.View * camera.Projection);
            Add(surroundings);
            layers.Add(new(nextCall, -1, Taken()));
        }
        Add(layers[^1].Look);
        Add(panel.Look);
        layers[^1] = layers[^1] with { Look = Taken() };
        return isNew;
    }

    /// <summary>True when there was a layer to end.</summary>
    public bool End(int nextCall)
    {
        if (!IsOpen) return false;
        layers[^1] = layers[^1] with { EndCall = nextCall };
        return true;
    }

    private bool IsStill(Panel panel)
    {
        foreach (var part in panel.Geometry.Parts)
            // These work together with what other renderers have drawn.
            if (!part.Material.Exists() || part.Material.Shader is Shader.Solid or Shader.Sought or Shader.Through) return false;
        hash.Append(MemoryMarshal.AsBytes(panel.Geometry.Vertices));
        Add(panel.Clip ?? default);
        Add(panel.Fade);
        foreach (var part in panel.Geometry.Parts) Add(part.Material!);
        var look = Taken();
        panel.StillFrames = look == panel.Look ? panel.StillFrames + 1 : 0;
        panel.Look = look;
        return panel.StillFrames >= Patience;
    }

    private void Add(Material material)
    {
        // A package may bring the shader, or another version of it, later.
        Add(RuntimeHelpers.GetHashCode(Shader.Find(material.Shader)));
        Add(material.Colour);
        Add(material.TexturePlace);
        Add(material.Repeats);
        Add(material.Texture);
        if (material.Floats is { } floats)
            foreach (var (_, value) in floats) Add(value);
        if (material.Textures is { } textures)
            foreach (var (_, texture) in textures) Add(texture);
    }

    private void Add(Texture? texture)
    {
        if (!texture.Exists()) return;
        Add(RuntimeHelpers.GetHashCode(texture.Data));
        Add(texture.Filter);
        // Pages of text only gain further letters.
        if (!texture.Data.IsMask) Add(texture.Data.Version);
    }

    private void Add<T>(T value) where T : unmanaged => hash.Append(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(ref value)));

    private ulong Taken()
    {
        var taken = hash.GetCurrentHashAsUInt64();
        hash.Reset();
        return taken;
    }
}
