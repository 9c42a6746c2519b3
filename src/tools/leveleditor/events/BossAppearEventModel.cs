namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a boss's entrance. All its values are entered on the record.</summary>
public sealed class BossAppearEventModel : EventModel<BossAppearEventData>;
