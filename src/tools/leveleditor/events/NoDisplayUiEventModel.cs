/*
 * Shows the record's timing and the list of hidden HUD parts as labels, and turns them back into
 * numbers on saving.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that hides parts of the HUD.</summary>
public sealed class NoDisplayUiEventModel : EventModel<NoDisplayUiEventData>, IDependent
{
    public enum NoDisplayUITimingTypeString { Wave開始時 }

    /// <summary>
    /// The record stores positions, from 0 for the first label to 5 for the last, so reordering
    /// them would change what saved events hide.
    /// </summary>
    public enum NoDisplayUIStateString { Menuアイコン, スタンプアイコン, スキルアイコン_全部, スキルアイコン_右端, スキルアイコン_真ん中, スキルアイコン_左端 }

    [Inspected(nameof(NoDisplayUiEventData.noDisplayUITimingValue))] public NoDisplayUITimingTypeString noDisplayUITiming;
    [Inspected(nameof(NoDisplayUiEventData.noDisplayUIStateValueArray))] public NoDisplayUIStateString[] noDisplayUIStateArray = [];

    public void FindObject(ObjectModelBase[]? objects)
    {
        noDisplayUITiming = Labels([data.noDisplayUITimingValue], [noDisplayUITiming])[0];
        // Takes its length from the record; a number outside 0 to 5 keeps the label already in
        // that slot.
        noDisplayUIStateArray = Labels(data.noDisplayUIStateValueArray, noDisplayUIStateArray);
    }

    public void UpdateDependentData()
    {
        data.noDisplayUITimingValue = (int)noDisplayUITiming;
        data.noDisplayUIStateValueArray = Array.ConvertAll(noDisplayUIStateArray, label => (int)label);
    }
}
