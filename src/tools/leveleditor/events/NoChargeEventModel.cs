/*
 * Shows the record's timing and state numbers as labels, and stores the chosen labels as numbers
 * again.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that keeps the special move from charging.</summary>
public sealed class NoChargeEventModel : EventModel<NoChargeEventData>, IDependent
{
    /// <summary>
    /// The record holds the label's number, here 0, so a new label belongs at the end.
    /// </summary>
    public enum NoChargeTimingTypeString { Wave開始時 }

    public enum NoChargeStateString { 奥義 }

    [Inspected(nameof(NoChargeEventData.noChargeTimingValue))] public NoChargeTimingTypeString noChargeTiming;
    [Inspected(nameof(NoChargeEventData.noChargeStateValueArray))] public NoChargeStateString[] noChargeStateArray = [];

    public void FindObject(ObjectModelBase[]? objects)
    {
        noChargeTiming = Labels([data.noChargeTimingValue], [noChargeTiming])[0];
        // The result is as long as the record's array. An unknown number keeps the label in its
        // slot, or gets the first label if there is no such slot.
        noChargeStateArray = Labels(data.noChargeStateValueArray, noChargeStateArray);
    }

    public void UpdateDependentData()
    {
        data.noChargeTimingValue = (int)noChargeTiming;
        data.noChargeStateValueArray = Array.ConvertAll(noChargeStateArray, label => (int)label);
    }
}
