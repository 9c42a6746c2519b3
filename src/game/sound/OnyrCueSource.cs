namespace ONYR.Libraries.CustomSound;

/// <summary>
/// A sound source that knows which of the facade's routines works on it, so that a play and a stop never overtake each other.
/// </summary>
public sealed class OnyrCueSource : SoundSource
{
    /// <summary>What was last done with the source.</summary>
    public enum WorkStatusType { INIT, PLAY_WORKING, PLAY_WORK_FINISH, STOP_WORKING, STOP_WORK_FINISH }

    public WorkStatusType WorkStatus { get; set; }

    /// <summary>It is being stopped, or will be soon, unless another sound takes the place before.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>A play or a stop is under way, and holds others up.</summary>
    public bool IsBusy => WorkStatus is WorkStatusType.PLAY_WORKING or WorkStatusType.STOP_WORKING;

    public void SetVoicePriority(int priority) => Priority = priority;
}
