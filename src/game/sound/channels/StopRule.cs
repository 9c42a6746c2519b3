using static ONYR.Libraries.CustomSound.OnyrCueSource;

namespace ONYR.Libraries.CustomSound;

/// <summary>How a stop treats its source: what it says, what becomes of the archive, and the status it leaves.</summary>
internal sealed record StopRule(bool IsLogged, bool Unbinds)
{
    /// <summary>The status when the source was stopped already; none leaves it as it was.</summary>
    public WorkStatusType? WhenIdle { get; init; } = WorkStatusType.STOP_WORK_FINISH;

    /// <summary>The status when the lists don't know the source's cue, so that there is nothing to unbind.</summary>
    public WorkStatusType WhenUnknown { get; init; } = WorkStatusType.INIT;

    public static readonly StopRule Bgm = new(IsLogged: true, Unbinds: true) { WhenIdle = WorkStatusType.INIT };
    public static readonly StopRule AllOfKind = new(IsLogged: true, Unbinds: true);
    public static readonly StopRule Se = new(IsLogged: true, Unbinds: false);
    public static readonly StopRule Jingle = Se with { WhenIdle = null };
    public static readonly StopRule Voice = new(IsLogged: false, Unbinds: true) { WhenUnknown = WorkStatusType.STOP_WORK_FINISH };
    public static readonly StopRule BattleVoice = new(IsLogged: false, Unbinds: false);
}
