namespace ONYR.Engine;

/// <summary>Plays one cue at a time. That it plays, and that it has ended, show in the next frame.</summary>
public class SoundSource : Component
{
    private float volume = 1;
    private Voice? voice;

    /// <summary>Repeats also cues that have no loop of their own.</summary>
    [Authored] public bool Loops { get; set; }

    [Authored] public string CueSheet { get; set; } = "";
    [Authored] public string CueName { get; set; } = "";

    /// <summary>When too many sounds play at once, the one with the lowest priority ends.</summary>
    public int Priority { get; set; }

    [Authored]
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice is not null) voice.Volume = value;
        }
    }

    public SoundStatus Status { get; private set; }

    /// <summary>Starts the named cue of the named sheet, in place of what plays here.</summary>
    [Callable]
    public void Play()
    {
        voice?.Drop();
        var sounds = World.State<Sounds>();
        voice = sounds.Start(CueSheet, CueName, Loops, Priority);
        if (voice is null)
        {
            Log.Warning($"{this} can't play the cue \"{CueName}\" of the sheet \"{CueSheet}\".");
            Status = SoundStatus.Error;
            return;
        }
        voice.Volume = volume;
        Status = SoundStatus.Preparing;
        sounds.Watch(this);
    }

    [Callable]
    public void Stop() => End(SoundStatus.Stopped);

    protected internal override void OnDisabled() => Stop();

    /// <summary>Called once a frame while the source is watched; false when nothing more will happen to it.</summary>
    internal bool Follow()
    {
        if (voice is { IsDamaged: true }) End(SoundStatus.Error);
        else if (voice is { IsOver: true }) End(SoundStatus.PlayEnded);
        else if (voice is { Position: > 0 }) Status = SoundStatus.Playing;
        return voice is not null;
    }

    private void End(SoundStatus status)
    {
        voice?.Drop();
        voice = null;
        Status = status;
    }
}
