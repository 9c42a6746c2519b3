namespace ONYR.UI.Common;

/// <summary>Keeps particles in real time while the game's time is slowed or stands still.</summary>
public sealed class IgnoreTimeScaleParticleController : ComponentBase
{
    /// <summary>Those that played when it took them over.</summary>
    private readonly List<ParticleSystem> isPauseList = [];

    /// <summary>Found by itself when the template names none.</summary>
    [Authored] public List<ParticleSystem> TargetList { get; set; } = [];

    public void Search()
    {
        TargetList = GetComponentsInChildren<ParticleSystem>(includeInactive: true);
        isPauseList.Clear();
    }

    protected override void Started()
    {
        if (TargetList.Count == 0) Search();
        if (TargetList.Count == 0)
            Debug.LogWarning("パーティクルが未登録,もしくは以下の階層にパーティクルがありません。自動検索を行いますが、実行前の登録をお願いします。");
    }

    protected override void Frame()
    {
        if (Clock.Scale >= 1)
        {
            foreach (var particle in isPauseList) if (particle.Exists()) particle.Play(withChildren: false);
            isPauseList.Clear();
            return;
        }
        foreach (var particle in TargetList)
        {
            if (!particle.Exists()) continue;
            if (particle is { IsPlaying: true, IsPaused: false } && !isPauseList.Contains(particle)) isPauseList.Add(particle);
            particle.Advance(Clock.UnscaledDelta);
        }
    }
}
