namespace ONYR.Engine;

/// <summary>Plays one cue at a time. Playing, its end and a stop show in the next frame.</summary>
public class SoundSource : Component
{
    private float volume = 1;
    private Voice? voice;
    private bool isStopWanted;

    /// <summary>Repeats also cues that have no loop of their own.</summary>
    [Authored] public bool Loops { get; set; }

    [Authored] public string CueSheet { get; set; } = "";
    [Authored] public string CueName { get; set; } = "";

    /// <summary>When too many sounds play at once, the one with the lowest priority ends.</summary>
    public int Priority { get; set; }

    /// <summary>While it plays, all that is no speech gets quieter.</summary>
    public bool IsSpeech { get; set; }

    /// <summary>How much higher than recorded the next cue sounds.</summary>
    public float Pitch { get; set; } = 1;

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

    /// <summary>What is lost if it is cut off: nothing once half was heard, before that the more, the longer it builds up.</summary>
    public int LossIfCut => voice?.LossIfCut ?? 0;

    /// <summary>Starts the named cue of the named sheet, in place of what plays here.</summary>
    [Callable]
    public void Play()
    {
        voice?.Drop();
        isStopWanted = false;
        var sounds = World.State<Sounds>();
        voice = sounds.Start(CueSheet, CueName, Loops, Priority, volume, IsSpeech, Pitch);
        if (voice is null)
        {
            Log.Warning($"{this} can't play the cue \"{CueName}\" of the sheet \"{CueSheet}\".");
            Status = SoundStatus.Error;
            return;
        }
        Status = SoundStatus.Preparing;
        sounds.Watch(this);
    }

    /// <summary>Whatever the source does, it is stopped in the next frame.</summary>
    [Callable]
    public void Stop()
    {
        if (Status == SoundStatus.Stopped) return;
        isStopWanted = true;
        World.State<Sounds>().Watch(this);
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>Called once a frame while the source is watched; false when nothing more will happen to it.</summary>
    internal bool Follow()
    {
        if (isStopWanted)
        {
            isStopWanted = false;
            voice?.Drop();
            voice = null;
            Status = SoundStatus.Stopped;
        }
        else if (voice is { Damage: { } damage })
        {
            Log.Warning($"The cue \"{CueName}\" of the sheet \"{CueSheet}\" can't be unpacked: {damage.Message}");
            End(SoundStatus.Error);
        }
        else if (voice is { IsOver: true }) End(SoundStatus.PlayEnded);
        else if (voice is { Position: > 0 }) Status = SoundStatus.Playing;
        return voice is not null;
    }

    private void End(SoundStatus status)
    {
        voice!.Drop();
        voice = null;
        Status = status;
    }
}
