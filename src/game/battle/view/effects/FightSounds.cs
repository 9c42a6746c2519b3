namespace ONYR.UI.Utility.Battle;

/// <summary>Plays what the clips of a fight call for.</summary>
public static class FightSounds
{
    /// <summary>
    /// Seconds. A blow that meets five enemies is heard once, and so is a shot that comes down on each of four players: copies of a sound
    /// are only louder, and push all others out.
    /// </summary>
    private const double SameSoundGap = 0.08;

    private sealed class HeardAt : Dictionary<string, double>;

    public static void Play(string cue)
    {
        var heardAt = World.State<HeardAt>();
        if (heardAt.TryGetValue(cue, out var last) && Clock.UnscaledTime - last < SameSoundGap) return;
        heardAt[cue] = Clock.UnscaledTime;
        OnyrSound.Instance.PlaySound(cue);
    }
}
