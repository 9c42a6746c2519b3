namespace ONYR.Libraries.CustomSound;

/// <summary>
/// A sound source that knows which of the facade's routines works on it, so that a play and a stop never overtake each other.
/// </summary>
public sealed class OnyrCueSource : SoundSource
{
    /// <summary>What was last done with the source. Only the two that are under way hold others up.</summary>
    public enum WorkStatusType { INIT, PLAY_WORKING, PLAY_WORK_FINISH, STOP_WORKING, STOP_WORK_FINISH }

    public WorkStatusType WorkStatus { get; set; }

    public void SetVoicePriority(int priority) => Priority = priority;
}
