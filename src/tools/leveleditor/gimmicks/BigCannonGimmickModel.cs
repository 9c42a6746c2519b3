namespace ONYR.Tool.LevelEditor;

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
