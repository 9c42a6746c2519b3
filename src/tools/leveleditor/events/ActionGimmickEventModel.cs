/*
 * Links the event to the trap it switches: FindObject turns the record's id and state into a model
 * and a list index, and UpdateDependentData writes them back.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event that switches a trap.</summary>
public sealed class ActionGimmickEventModel : EventModel<ActionGimmickEventData>, IDependent
{
    [Inspected(nameof(ActionGimmickEventData.actionGimmickUniqueId))] public ActionGimmickModel? actionGimmick;

    [Inspected(nameof(ActionGimmickEventData.changeState), Choices = nameof(GetGimmickStateNameArray))]
    public int SelectedGimmickStateIndex { get; set; }

    /// <summary>
    /// The position in this array is cast to GimmickChangeState, so the order of the labels has to
    /// follow that enum's numbers.
    /// </summary>
    public string[] GetGimmickStateNameArray() => ["設定なし(現状と逆の状態へ入れ替え)", "起動中", "停止中"];

    public void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is null) return;
        actionGimmick = objects.Named<ActionGimmickModel>(data.actionGimmickUniqueId);
        SelectedGimmickStateIndex = (int)data.changeState;
    }

    /// <summary>Without a trap the record keeps the id that it had.</summary>
    public void UpdateDependentData()
    {
        if (actionGimmick.Exists()) data.actionGimmickUniqueId = actionGimmick.UniqueId;
        else PassLog.Error("アクションギミックが正しくセットされていません．", this);
        // Only 1 and 2 are cast; 0, -1 or 7 is stored as NONE.
        data.changeState = SelectedGimmickStateIndex is 1 or 2 ? (GimmickChangeState)SelectedGimmickStateIndex : GimmickChangeState.NONE;
    }
}
