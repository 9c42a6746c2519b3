namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a floor that hurts, protects or carries.</summary>
public sealed class FloorGimmickModel : GimmickModel<FloorGimmickData>
{
    private FloorGimmickController? controller;

    [Inspected(IsOnlyHere = true)] public float travelSpeed;

    /// <summary>The fan that drives it.</summary>
    public GimmickModelBase? ManagerGimmickModel { get; set; }

    protected override void OnEnabled() => controller = GetComponent<FloorGimmickController>();

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        travelSpeed = data.travelSpeed;
    }

    public override void UpdateData()
    {
        base.UpdateData();
        if (!controller.Exists()) PassLog.Error("FloorGimmickControllerがアタッチされていません．", this);
        else if (Offers(nameof(travelSpeed)))
            Guard(() => data.travelSpeed = travelSpeed, "移動速度が正しくセットされていません．");
    }

    public override bool Offers(string member) => member != nameof(travelSpeed)
        ? base.Offers(member) : controller.Exists() && controller.GimmickType == FloorGimmickType.MOVEMENT;

    public override void Edited(string member)
    {
        base.Edited(member);
        // The next load would give the floor its fan's speed again.
        if (member == nameof(travelSpeed) && ManagerGimmickModel is FanGimmickModel fan && fan.Exists()) fan.pushSpeed = travelSpeed;
    }
}
