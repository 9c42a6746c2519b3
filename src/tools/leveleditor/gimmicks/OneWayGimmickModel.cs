namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a barrier, which an event closes.</summary>
public sealed class OneWayGimmickModel : GimmickModel<OneWayGimmickData>;
