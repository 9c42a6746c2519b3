using ONYR.Content.Master;

namespace ONYR.Tool.LevelEditor;

/// <summary>Writes the rows that a stage needs into the master tables. Rows that are there stay as they are.</summary>
public static class StageRows
{
    private const string OwnColumn = "stage", StageColumn = "big_battle_stage_id";
    private const string Missions = "big_battle_mission", Grades = "big_battle_mission_clear_detail";

    /// <summary>What only makes sense with the fields and enemies that the model stage has.</summary>
    private static readonly string[] ofLayout =
        [Missions, Grades, "big_battle_mission_change_mission_in_battle", "battle_insert", "dictionary_enemy"];

    /// <summary>Gives the stage a copy of the model's rows in every table in which it has none.</summary>
    public static void Copy(int modelId, ScriptableStageData stage)
    {
        var hasLayout = stage.baseDataName == ResourceSetting.Text.GetStageName(modelId);
        // The stage's own row comes last: with it, the editor takes the others for written.
        foreach (var table in MasterSchema.Tables.Select(schema => schema.Name).OrderBy(name => name == "big_battle_stage"))
        {
            if (!hasLayout && ofLayout.Contains(table)) continue;
            var rows = Read(table);
            var column = Array.FindIndex(rows[0], name => name is OwnColumn or StageColumn);
            if (column < 0 || rows.Exists(row => row[column] == $"{stage.id}")) continue;
            var copies = rows.FindAll(row => row[column] == $"{modelId}");
            // Rows are numbered in their first column, unless that is the stage itself.
            var key = column == 0 ? 0 : rows.Max(row => Number(row[0]));
            foreach (var row in copies) (row[0], row[column]) = ($"{++key}", $"{stage.id}");
            Append(table, copies);
        }
    }

    /// <summary>Gives each field whose mission the tables lack one that asks for all its enemies, with grades by time.</summary>
    public static void AddMissions(ScriptableStageData stage)
    {
        const string DefeatAll = "2";
        (int Seconds, int Points)[] grades = [(40, 100), (60, 60), (90, 30), (0, 10)];
        var id = $"{stage.id}";
        foreach (var field in stage.battleFieldDataList)
        {
            var mission = $"{field.missionData.missionId}";
            if (Read(Missions).Exists(row => (row[0], row[1]) == (id, mission))) continue;
            var last = Read(Grades).Max(row => row[0] == id ? Number(row[1]) : 0);
            Append(Missions, [[id, mission, $"{field.waveNumber}", DefeatAll]]);
            Append(Grades, [.. grades.Select((grade, i) => (string[])
            [
                id, $"{last + i + 1}", mission, $"{i + 1}", grade.Seconds > 0 ? "敵を残らず[VALUE]秒以内に倒せ" : "敵を残らず倒せ", "0",
                $"{grade.Seconds}", $"{grade.Points}",
            ])]);
        }
    }

    /// <summary>0 for a heading, and for a slip, which the build tells.</summary>
    private static long Number(string cell) => long.TryParse(cell, out var number) ? number : 0;

    private static string PathOf(string table) => $"{StageTables.Folder}/{table}.csv";

    private static List<string[]> Read(string table) => [.. CsvFile.Read(PathOf(table)).Select(line => line.Cells)];

    private static void Append(string table, List<string[]> rows)
    {
        if (rows.Count == 0) return;
        var lines = rows.Select(cells => string.Join(',', cells.Select(Spelled)) + "\n");
        SafeFile.Write(PathOf(table), SourceText.Read(PathOf(table)).TrimEnd('\n') + "\n" + string.Concat(lines));

        static string Spelled(string cell) =>
            (cell.AsSpan().ContainsAny(',', '"') ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell).Replace("\n", "\\n");
    }
}
