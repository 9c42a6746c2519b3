namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a wall that rises and sinks.</summary>
public sealed class WallGimmickModel : GimmickModel<WallGimmickData>
{
    [Inspected] public float appearanceTime, disappearanceTime;

    /// <summary>An index of the labels; the record counts from 1.</summary>
    [Inspected(Choices = nameof(GetGimmickStateArray))] public int startStateId;

    public string[] GetGimmickStateArray() => ["起動状態", "停止状態"];

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        (appearanceTime, disappearanceTime, startStateId) = (data.appearanceTime, data.disappearanceTime, data.startStateId - 1);
    }

    public override void UpdateData()
    {
        base.UpdateData();
        Guard(() => data.appearanceTime = appearanceTime, "出現時間の間隔が正しくセットされていません．");
        Guard(() => data.disappearanceTime = disappearanceTime, "消滅時間の間隔が正しくセットされていません．");
        Guard(() => data.startStateId = startStateId + 1, StartStateFault);
    }
}
