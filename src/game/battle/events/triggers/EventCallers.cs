namespace ONYR.Battle.Events;

/// <summary>
/// The kinds of events that an object of the stage sets off by itself when an event names it as its caller. Fights alone and in a room
/// go by these lists, and so does the check of sheets.
/// </summary>
public static class EventCallers
{
    /// <summary>When a player enters an area.</summary>
    public static IReadOnlyList<StageEventType> Area { get; } =
        [StageEventType.MOVE_BATTLE_FIELD, StageEventType.APPEAR, StageEventType.RETREAT, StageEventType.GIMMICK_INSTRUCTIONS];

    /// <summary>When an enemy is gone. A suppression hears it in vain: it counts its enemies by itself.</summary>
    public static IReadOnlyList<StageEventType> Enemy { get; } = [StageEventType.OPEN_GATE, StageEventType.BATTLE_FIELD_SUPPRESSION];

    /// <summary>When a gimmick is gone.</summary>
    public static IReadOnlyList<StageEventType> Gimmick { get; } = [StageEventType.APPEAR];
}
