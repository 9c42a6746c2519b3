/*
 * Lets the designer edit a list of status effects that is copied on each way between controller,
 * record and model, so an edit reaches the record only through UpdateData.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a gimmick that grants status effects. Model and record never share an entry.</summary>
public sealed class FieldBuffGimmickModel : InstructedGimmickModel<FieldBuffGimmickData>
{
    [Inspected] public List<StateObject> stateObjectList = [];

    protected override void OnEnabled()
    {
        // The base finds InstructedController, which the next test needs.
        base.OnEnabled();
        // The controller's effects are only a default for an empty list. SetData replaces them by
        // the record's, even when those are none.
        if (stateObjectList.Count == 0 && InstructedController is FieldBuffGimmickController controller)
            stateObjectList = Copies(controller.StateObjectList);
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        stateObjectList = Copies(data.stateObjectList);
    }

    public override void UpdateData()
    {
        base.UpdateData();
        data.stateObjectList = Copies(stateObjectList);
    }

    private static List<StateObject> Copies(IEnumerable<StateObject> states) => [.. states.Select(state => new StateObject(state))];
}
