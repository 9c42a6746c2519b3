using System.IO;

namespace ONYR.Tool.LevelEditor;

/// <summary>What all models and the window share: finding model classes and models, guarding a step, and two checks.</summary>
public static class LevelEditorUtility
{
    /// <summary>The model class that a record needs; none when no class has that name.</summary>
    public static Type? GetModelType(BattleFieldElementDataBase record) => record.type switch
    {
        StageObjectType.GIMMICK => GetGimmickModelType(record),
        StageObjectType.EVENT => GetEventModelType((EventDataBase)record),
        _ => GetStageObjectModelType(record),
    };

    public static Type? GetGimmickModelType(BattleFieldElementDataBase record) => ModelNamed(
        record.GetType().Name.Replace(StageDataDefine.GIMMICK_DATA_NAME_SUFFIX, "") + LevelEditorDefine.GIMMICK_MODEL_NAME_SUFFIX);

    public static Type? GetEventModelType(EventDataBase record) =>
        ModelNamed(record.stageEventType.SnakeToPascalCase() + LevelEditorDefine.EVENT_MODEL_NAME_SUFFIX);

    public static Type? GetStageObjectModelType(BattleFieldElementDataBase record) =>
        ModelNamed(record.type.SnakeToPascalCase() + LevelEditorDefine.STATE_OBJECT_MODEL_NAME_SUFFIX);

    private static Type? ModelNamed(string name) => typeof(LevelEditorUtility).Assembly.GetType(LevelEditorDefine.MODEL_NAME_PREFIX + name);

    /// <summary>True when the step has failed, which the message then tells. No step has a last part at present.</summary>
    public static bool ExceptionCheck(Action tryCallback, string message, Action? finallyCallback = null, Component? about = null)
    {
        try
        {
            tryCallback();
            return false;
        }
        catch (Exception)
        {
            PassLog.Error(message, about);
            return true;
        }
        finally { finallyCallback?.Invoke(); }
    }

    /// <summary>The ids of the models that are there.</summary>
    public static int[] GetUniqueId(ObjectModelBase?[]? models) =>
        [.. (models ?? []).Where(model => model.Exists()).Select(model => model!.UniqueId)];

    /// <summary>The first model with the id, if it is of the class. 0 names none.</summary>
    public static T? Named<T>(this ObjectModelBase[] objects, int uniqueId) where T : ObjectModelBase =>
        uniqueId == 0 ? null : Array.Find(objects, model => model.UniqueId == uniqueId) as T;

    public static T?[] Named<T>(this ObjectModelBase[] objects, int[] uniqueIds) where T : ObjectModelBase =>
        Array.ConvertAll(uniqueIds, id => objects.Named<T>(id));

    /// <summary>The report of the first field whose mission names a group in which it has no enemy; none when there is none.</summary>
    public static string? CheckBattleFieldMissionData(BattleFieldModel?[] fields)
    {
        foreach (var field in fields)
        {
            if (!field.Exists()) continue;
            var missing = field.data.missionData.completeConditions.SelectMany(one => one.groupIds.Concat(one.displayGroupIds))
                .Except(field.GetComponentsInChildren<EnemyModel>().Select(enemy => enemy.data.groupId)).ToList();
            if (missing.Count > 0) return $"{field.Name}の敵のGroupIDが見つからなかった:\n\n{string.Concat(missing.Select(id => $"{id}\n"))}";
        }
        return null;
    }

    /// <summary>Reads a text file of two columns. False, without the callback, for a missing file or a key that stands twice.</summary>
    public static bool ParseToStringPairDictionary(string filePath, char splitChar, Action<Dictionary<string, string>> callback)
    {
        var pairs = new Dictionary<string, string>();
        try
        {
            foreach (var line in File.ReadLines(filePath))
                if (line.Split(splitChar) is [var key, var value, ..]) pairs.Add(key, value);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            PassLog.Info(e.Message);
            return false;
        }
        callback(pairs);
        return true;
    }
}
