namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a gate, which an event opens.</summary>
public sealed class GateGimmickModel : GimmickModel<GateGimmickData>;
