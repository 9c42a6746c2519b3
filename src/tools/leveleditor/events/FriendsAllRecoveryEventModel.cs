/*
 * Translates the recovery timing between the record's number and a label, without using the
 * objects passed in.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that heals the party.</summary>
public sealed class FriendsAllRecoveryEventModel : EventModel<FriendsAllRecoveryEventData>, IDependent
{
    public enum FriendsAllRecoveryTimingTypeString { Wave開始時 }

    [Inspected(nameof(FriendsAllRecoveryEventData.recoveryTimingValue))] public FriendsAllRecoveryTimingTypeString recoveryTiming;

    /// <summary>
    /// A number that has no label keeps the current timing, which the next save then stores.
    /// </summary>
    public void FindObject(ObjectModelBase[]? objects) => recoveryTiming = Labels([data.recoveryTimingValue], [recoveryTiming])[0];

    public void UpdateDependentData() => data.recoveryTimingValue = (int)recoveryTiming;
}
