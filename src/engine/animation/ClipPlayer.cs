namespace ONYR.Engine;

/// <summary>Plays single clips by name, for movements that need no states.</summary>
public sealed class ClipPlayer : Component, IAuthoredCheck
{
    private ClipPlayback? playback;

    /// <summary>The first is the one to play when none is named.</summary>
    [Authored] public Clip[] Clips { get; set; } = [];
    [Authored] public bool PlaysWhenShown { get; set; } = true;
    [Authored] public bool IgnoresTimeScale { get; set; }

    /// <summary>True until a clip that does not loop has reached its end.</summary>
    public bool IsPlaying { get; private set; }

    private ClipPlayback Playback => playback ??= new(SceneObject, new(SceneObject));

    /// <summary>Plays a clip from its start. An unknown clip counts as finished at once.</summary>
    public void Play(string? name = null)
    {
        var clip = name is null ? Clips.FirstOrDefault() : Array.Find(Clips, clip => clip.Name == name);
        if (clip is null && name is not null) Log.Warning($"{this} has no clip \"{name}\".");
        Playback.Start(clip, 0);
        IsPlaying = clip is not null;
        // Whoever begins after this frame's animations is seen in it all the same.
        if (IsPlaying) Playback.Show();
    }

    /// <summary>Stops playing and keeps the current pose.</summary>
    public void Stop() => IsPlaying = false;

    void IAuthoredCheck.Check(Action<string, string> tell)
    {
        foreach (var missing in Clips.SelectMany(clip => clip.MissingOn(SceneObject))) tell(nameof(Clips), missing);
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenShown) Play();
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void Animate()
    {
        if (!IsPlaying) return;
        Playback.Advance(IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta);
        if (Playback.IsOver) IsPlaying = false;
    }
}
