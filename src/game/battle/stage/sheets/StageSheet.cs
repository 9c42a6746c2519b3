namespace ONYR.Battle.Stage;

/// <summary>A stage as people write it: its records, and the names that they gave to them.</summary>
/// <param name="Name">Its file without the ending, and its package.</param>
/// <param name="Names">The name of each set, by the unique id of its first member. A set without one gets one when it is written.</param>
public sealed record StageSheet(string Name, ScriptableStageData Stage, Dictionary<int, string> Names);
