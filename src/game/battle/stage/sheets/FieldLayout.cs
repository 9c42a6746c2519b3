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

    /// <summary>In degrees. Whoever runs against the wall beside the way out slips along it into the way.</summary>
    private const float Funnel = 20;

    internal static int MoveIdOf(BattleFieldData field) => field.uniqueId + MoveId;

    /// <summary>0 for a field without an exit.</summary>
    internal static int MoveIn(BattleFieldData field) =>
        field.eventDataGroup.moveBattleFieldEventDataList.Exists(move => move.uniqueId == MoveIdOf(field)) ? MoveIdOf(field) : 0;

    /// <summary>Whether one of the field's short words has made the record.</summary>
    public static bool IsPartOf(BattleFieldData field, ObjectDataBase record) =>
        (long)record.uniqueId - field.uniqueId is > 0 and < FirstFreeId;

    /// <summary>The words, as far as the records that they have made are still there.</summary>
    public static FieldWords WordsOf(BattleFieldData field)
    {
        var ground = field.terrainDataList.Find(record => record.uniqueId == field.uniqueId + SceneryId);
        var hasWalls = PlaceOf(field.colliderDataList, WallId) is not null;
        return new(ground?.resourceName.Replace(GroundPrefix, ""), hasWalls ? new(field.fieldRange.width, field.fieldRange.height) : null,
            PlaceOf(field.playerSetPositionDataList, StartId), PlaceOf(field.colliderDataList, ExitId));

        Vector2? PlaceOf(IEnumerable<ObjectDataBase> list, int id) =>
            list.FirstOrDefault(record => record.uniqueId == field.uniqueId + id) is { } found ? PlaceIn(field, found.position) : null;
    }

    internal static Vector2 PlaceIn(BattleFieldData field, Vector3 at) =>
        new((float)SheetValueWriter.Distance(field.position.X, at.X), (float)SheetValueWriter.Distance(field.position.Z, at.Z));

    /// <summary>Puts the records of these words in the place of those that the field's words have made before.</summary>
    public static void Lay(BattleFieldData field, FieldWords words)
    {
        foreach (var old in field.Elements().Where(record => IsPartOf(field, record))) Spelling.ListFor(old, field).Remove(old);
        if (words.Size is { } extent) (field.fieldRange.width, field.fieldRange.height) = (extent.X, extent.Y);
        BattleFieldElementDataBase[] records =
        [
            .. words.Scenery is { } scenery ? Scenery(field, scenery) : [], .. words.Start is { } start ? Start(field, start) : [],
            .. words.Exit is { } exit ? Exit(field, exit) : [], .. words.Size is { } size ? Walls(field, size, words.Exit) : [],
        ];
        foreach (var record in Enumerable.Reverse(records)) Spelling.ListFor(record, field).Insert(0, record);
    }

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

    /// <summary>An area that begins in the gate, and the event that takes the party from there to the next field.</summary>
    internal static BattleFieldElementDataBase[] Exit(BattleFieldData field, Vector2 at)
    {
        var area = Box(Spelling.Areas, field, ExitId, Rect.Around(at, new(Opening, 2.5f)));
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
        var boxes = walls.Select((wall, i) => Box(Spelling.Walls, field, WallId + i, wall));
        if (exit is { } gap)
            boxes = boxes.Append(Slant(field, WallId + walls.Count, gap, -1, x)).Append(Slant(field, WallId + walls.Count + 1, gap, 1, x));
        return [.. boxes];
    }

    /// <summary>A wall that leans from one post of the way out towards the field's side.</summary>
    private static ColliderData Slant(BattleFieldData field, int id, Vector2 exit, int side, float fieldSide)
    {
        var (sin, cos) = MathF.SinCos(Maths.Radians(Funnel));
        var size = new Vector2((fieldSide - side * exit.X - Opening / 2) / cos, GateDistance);
        var post = exit + new Vector2(side * Opening / 2, -GateDistance);
        var wall = Box(Spelling.Walls, field, id, Rect.Around(post + new Vector2(side * cos, -sin) * size.X / 2
            + new Vector2(side * sin, cos) * size.Y / 2, size));
        wall.rotation = Maths.Euler(0, side * Funnel, 0);
        return wall;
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
