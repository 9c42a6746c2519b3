namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a fan. It drives one floor at its own speed; the fan that links last takes a floor over.</summary>
public sealed class FanGimmickModel : InstructedGimmickModel<FanGimmickData>
{
    private int selectedStartStateIndex;

    [Inspected] public float haltTime, activationTime, pushSpeed;

    /// <summary>The floor that the designer has chosen.</summary>
    [Inspected(nameof(FanGimmickData.relationFloorGimmickUniqueID))] public FloorGimmickModel? relationFloorGimmickModel;
    public FanGimmickState startState;

    /// <summary>The floor that it drives.</summary>
    public FloorGimmickModel? RelationFloorGimmickModel { get; set; }
    /// <summary>Nobody sets or reads it at present.</summary>
    public FanGimmickController? Controller { get; set; }

    /// <summary>A fan has a start state of its own, so this one never reaches the record.</summary>
    public override int SelectedInstructedStartState { get; set; }

    [Inspected(nameof(startState), Choices = nameof(GetGimmickStateArray))]
    public int SelectedStartStateIndex
    {
        get => selectedStartStateIndex;
        set => (selectedStartStateIndex, startState) =
            (value, value switch { 0 => FanGimmickState.Activation, 1 => FanGimmickState.Halt, _ => startState });
    }

    /// <summary>A fan makes no use of strengths, whatever its template says.</summary>
    protected override bool UsesPatterns => false;

    public string[] GetGimmickStateArray() => StartStateLabels;

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        FindLinksAfterLoading();
        (haltTime, activationTime, pushSpeed, startState) = (data.haltTime, data.activationTime, data.pushSpeed, data.startState);
        selectedStartStateIndex = startState == FanGimmickState.Halt ? 1 : 0;
    }

    public override void UpdateData()
    {
        base.UpdateData();
        Guard(() => data.haltTime = haltTime, HaltTimeFault);
        Guard(() => data.activationTime = activationTime, ActivationTimeFault);
        SaveLinksAfterNumbering();
        Guard(() => data.startState = startState, StartStateFault);
        Guard(() => data.pushSpeed = pushSpeed, "移動速度が正しくセットされていません");
    }

    public override bool Offers(string member) => member != nameof(SelectedInstructedStartState) && base.Offers(member);

    public override void Edited(string member)
    {
        if (member is nameof(pushSpeed) or nameof(relationFloorGimmickModel)) ReflectTravelSpeed();
    }

    public override void FindObject(ObjectModelBase[] objects)
    {
        RestorationRelationFloorGimmickModel(objects);
        // In sheets that are written by hand a fan without a speed leaves the floor its own.
        if (pushSpeed != 0) ReflectTravelSpeed();
        else Link();
    }

    public override void SetupFindObject() => SetupRelationFloorGimmickUniqueID();

    /// <summary>Links the chosen floor, and gives it the fan's speed.</summary>
    public void ReflectTravelSpeed()
    {
        Link();
        if (relationFloorGimmickModel.Exists()) relationFloorGimmickModel.travelSpeed = pushSpeed;
    }

    /// <summary>A floor that another fan has taken over stays that one's.</summary>
    public void ClearRelationFloorGimmickModel()
    {
        if (RelationFloorGimmickModel.Exists() && RelationFloorGimmickModel.ManagerGimmickModel == this)
            RelationFloorGimmickModel.ManagerGimmickModel = null;
    }

    public void RemoveRelationFloorGimmickModel() => relationFloorGimmickModel = null;

    public void RestorationRelationFloorGimmickModel(ObjectModelBase[] objects) =>
        relationFloorGimmickModel = objects.Named<FloorGimmickModel>(data.relationFloorGimmickUniqueID);

    public void SetupRelationFloorGimmickUniqueID() =>
        data.relationFloorGimmickUniqueID = GetUniqueIdOfModel(relationFloorGimmickModel, "関連する床ギミックが正しく設定されていません");

    private void Link()
    {
        ClearRelationFloorGimmickModel();
        var floor = relationFloorGimmickModel;
        if (!floor.Exists()) return;
        if (floor.ManagerGimmickModel is FanGimmickModel other && other != this) other.RemoveRelationFloorGimmickModel();
        (floor.ManagerGimmickModel, RelationFloorGimmickModel) = (this, floor);
    }
}
