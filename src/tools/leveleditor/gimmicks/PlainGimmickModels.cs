namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a gate, which an event opens.</summary>
public sealed class GateGimmickModel : GimmickModel<GateGimmickData>;

/// <summary>The model of a barrier, which an event closes.</summary>
public sealed class OneWayGimmickModel : GimmickModel<OneWayGimmickData>;

/// <summary>The model of the big cannon, which an event fires.</summary>
public sealed class BigCannonGimmickModel : GimmickModel<BigCannonGimmickData>
{
    protected override bool UsesPatterns => true;

    public override void UpdateData()
    {
        base.UpdateData();
        UpdateStatus();
    }
}
