namespace ONYR.Battle.Stage;

/// <summary>A stage as people write it: its records, and the names that they gave to them.</summary>
/// <param name="Name">Its file without the ending, and its package.</param>
/// <param name="Names">The name of each set, by the unique id of its first member. A set without one gets one when it is written.</param>
public sealed record StageSheet(string Name, ScriptableStageData Stage, Dictionary<int, string> Names)
{
    /// <summary>The stage as it is played: a copy with the contents of its base, if it has one.</summary>
    public StageSheet With(StageSheet? baseSheet)
    {
        var merged = Stage.Copy();
        if (baseSheet is null) return this with { Stage = merged };
        var root = new StageData(merged);
        root.CombineBaseData(new StageData(baseSheet.Stage.Copy()));
        merged.introDataName = root.introDataName;
        return new(Name, merged, Names.UnionBy(baseSheet.Names, named => named.Key).ToDictionary());
    }
}
