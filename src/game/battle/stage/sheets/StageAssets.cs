namespace ONYR.Battle.Stage;

/// <summary>Stages in packages. They lie there as the trees of their sheets.</summary>
internal sealed class StageAssets : AssetReader
{
    public override string Kind => "stage";
    public override Type Type => typeof(ScriptableStageData);

    protected override object Decode(byte[] file) => NodeBinary.Read(file);

    protected override EngineObject? Make(object data, PackedAsset asset)
    {
        var problems = new ContentProblems();
        var stage = StageSheetReader.Read((Node)data, problems).Stage;
        problems.Tell();
        return problems.Count == 0 ? stage : null;
    }
}
