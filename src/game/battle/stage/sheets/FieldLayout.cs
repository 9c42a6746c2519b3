namespace ONYR.Battle.Stage;

/// <summary>The records that the short words of a field stand for. Each has its fixed id after the field's own.</summary>
public static class FieldLayout
{
    public const string GroundPrefix = "ground_", SceneryPrefix = "scenery_";

    /// <summary>The width of the way out, and how far before the exit the far wall stands.</summary>
    public const float Opening = 5, GateDistance = 2;

    /// <summary>The field's own sets are numbered from here.</summary>
    internal const int FirstFreeId = 20;

    private const int SceneryId = 1, StartId = 3, ExitId = 7, MoveId = 8, WallId = 9;
    private const float WallDepth = 4;

    internal static int MoveIdOf(BattleFieldData field) => field.uniqueId + MoveId;

    internal static BattleFieldElementDataBase[] Scenery(BattleFieldData field, string name) =>
    [
        Make(new TerrainObjectData(GroundPrefix + name), field, SceneryId, Vector2.Zero),
        Make(new BattleFieldObjectData(SceneryPrefix + name), field, SceneryId + 1, Vector2.Zero),
    ];

    /// <summary>The first player stands on the place itself, the others beside and behind.</summary>
    internal static BattleFieldElementDataBase[] Start(BattleFieldData field, Vector2 at) =>
    [
        .. new Vector2[] { new(0, 0), new(-2.5f, -0.5f), new(2.5f, -0.5f), new(0, -2.5f) }
            .Select((offset, i) => Make(Spelling.Starts.Make!(), field, StartId + i, at + offset)),
    ];

    /// <summary>An area, and the event that takes the party from there to the next field.</summary>
    internal static BattleFieldElementDataBase[] Exit(BattleFieldData field, Vector2 at)
    {
        var area = Box(Spelling.Areas, field, ExitId, Rect.Around(at, new(Opening, 1)));
        var move = new MoveBattleFieldEventData { groupIndexOfTarget = field.index + 1, uniqueIdOfCaller = area.uniqueId };
        return [area, Make(move, field, MoveId, Vector2.Zero)];
    }

    /// <summary>Walls all round, and with an exit two more that leave only the way to it open.</summary>
    internal static BattleFieldElementDataBase[] Walls(BattleFieldData field, Vector2 size, Vector2? exit)
    {
        var (x, z) = (size.X / 2, size.Y / 2);
        List<Rect> walls =
        [
            Rect.Between(-x - WallDepth, -z - WallDepth, -x, z + WallDepth), Rect.Between(x, -z - WallDepth, x + WallDepth, z + WallDepth),
            Rect.Between(-x, -z - WallDepth, x, -z), Rect.Between(-x, z, x, z + WallDepth),
        ];
        if (exit is { } way)
        {
            walls.Add(Rect.Between(-x, way.Y - GateDistance, way.X - Opening / 2, z));
            walls.Add(Rect.Between(way.X + Opening / 2, way.Y - GateDistance, x, z));
        }
        return [.. walls.Select((wall, i) => Box(Spelling.Walls, field, WallId + i, wall))];
    }

    private static ColliderData Box(Spelling.Section section, BattleFieldData field, int id, Rect place)
    {
        var box = (ColliderData)Make(section.Make!(), field, id, place.Centre);
        (box.size.X, box.size.Z) = (place.Width, place.Height);
        return box;
    }

    private static BattleFieldElementDataBase Make(BattleFieldElementDataBase record, BattleFieldData field, int id, Vector2 at)
    {
        Spelling.Prepare(record, field, field.uniqueId + id, 0);
        record.position += new Vector3(at.X, 0, at.Y);
        return record;
    }
}
