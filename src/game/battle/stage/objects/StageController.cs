namespace ONYR.Battle.Stage;

/// <summary>The root object of a stage.</summary>
public sealed class StageController : ObjectController
{
    public StageData? stageData;

    public override ObjectDataBase? objectBaseData { get => stageData; set => stageData = value as StageData; }
}
