namespace ONYR.Engine;

/// <summary>The properties of live objects that clips have moved, with the values from before: where they go back to.</summary>
internal sealed class ClipBindings(SceneObject root)
{
    private readonly Dictionary<(string Path, string Property), (AnimatedProperty Property, Vector4 Before)?> found = [];
    private readonly Dictionary<Clip, ClipBinding> clips = [];

    public ClipBinding Bind(Clip clip)
    {
        if (!clips.TryGetValue(clip, out var binding))
            clips[clip] = binding = new(
                [.. clip.Tracks.Select(track => (track, Find(track)?.Property)).OfType<(ClipTrack, AnimatedProperty)>()]);
        return binding;
    }

    /// <summary>Restores the properties that the previous clip animated and the next one does not.</summary>
    public void Restore(ClipBinding before, ClipBinding? next = null)
    {
        foreach (var (track, property) in before.Moves)
            if (property.Exists && next?.Has(property) != true && found[(track.Path, track.Property)] is { } known)
                property.Value = known.Before;
    }

    public void RestoreAll()
    {
        foreach (var binding in clips.Values) Restore(binding);
    }

    private (AnimatedProperty Property, Vector4 Before)? Find(ClipTrack track)
    {
        if (found.TryGetValue((track.Path, track.Property), out var known)) return known;
        var property = root.Find(track.Path) is { } target ? AnimatedProperty.Find(target, track.Property) : null;
        return found[(track.Path, track.Property)] = property is null ? null : (property, property.Value);
    }
}

/// <summary>A clip with the properties of live objects that it moves. What the object does not have is left out.</summary>
internal sealed class ClipBinding((ClipTrack Track, AnimatedProperty Property)[] moves)
{
    public (ClipTrack Track, AnimatedProperty Property)[] Moves => moves;

    public bool Has(AnimatedProperty property) => Array.Exists(moves, move => move.Property == property);

    public void Pose(float time)
    {
        foreach (var (track, property) in moves)
            if (property.Exists) property.Set(track.At(time, property.IsSwitch), track.Size);
    }
}
