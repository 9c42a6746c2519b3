using ONYR.Content.Art;

namespace ONYR.Tool.LevelEditor;

/// <summary>What the master tables, as they are written, have for one stage.</summary>
public sealed class StageTables
{
    public sealed record Enemy(string Status, int EnemyId, string Name, string Attribute, EnemyClass Class);

    /// <summary>Nothing, until the tables can be read.</summary>
    public StageTables() => Enemies = [];

    public StageTables(int stageId)
    {
        HasStageRow = StageNames().Contains($"{stageId}");
        Enemies =
        [
            .. from status in Rows("enemy_status")
               where status.Number("stage") == stageId
               join enemy in Rows("enemy") on status.Number("enemy_id") equals enemy.Number("enemy_id")
               select new Enemy(status.Text("enemy_status_id"), enemy.Number("enemy_id"), enemy.Text("name"),
                   ((UnitAttributeKind)enemy.Number("attribute_id")).ToString().ToLowerInvariant(),
                   (HitPointPlaces)status.Number("hit_point_gauge_type") switch
                   {
                       HitPointPlaces.PANEL => EnemyClass.BOSS,
                       HitPointPlaces.PANEL | HitPointPlaces.OVERHEAD => EnemyClass.MID_BOSS,
                       _ => EnemyClass.LESSER,
                   }),
        ];
    }

    public static string Folder => LevelEditorDefine.DataFolder + "/master";

    public bool HasStageRow { get; }
    public List<Enemy> Enemies { get; }

    public Enemy? EnemyOf(EnemyData record) => Enemies.Find(enemy => enemy.Status == record.resourceName);

    /// <summary>By the ids as they are written, so that a slip there keeps no stage from being opened.</summary>
    public static ILookup<string, string> StageNames() =>
        Rows("big_battle_stage").ToLookup(row => row.Text("big_battle_stage_id"), row => row.Text("name"));

    /// <summary>The master database of the tables as they are written now; none when they have faults.</summary>
    public static byte[]? Compile(out ContentProblems problems)
    {
        var file = System.IO.Path.Combine(Folders.Current.Cache, "master.written");
        problems = Content.Master.MasterDatabaseBuilder.Build(Folder, file);
        return problems.Count == 0 ? System.IO.File.ReadAllBytes(file) : null;
    }

    private static IReadOnlyList<MasterRow> Rows(string table) => MasterRow.Table(Folder, table);
}
