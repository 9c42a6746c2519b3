namespace ONYR.Tool.LevelEditor;

/// <summary>Finds the ids and groups that a record names, however deep in it they stand.</summary>
public static class StageReferences
{
    public readonly record struct Reference(Spelling.Reference Kind, int Number)
    {
        public bool Names(ObjectDataBase record) => Number == (Kind == Spelling.Reference.Group ? record.groupId : record.uniqueId);
    }

    /// <summary>A field's and a stage's own references, without those of what they hold.</summary>
    public static IEnumerable<Reference> Of(ObjectDataBase record) => In(record switch
    {
        BattleFieldData field => field.missionData,
        StageData stage => stage.winOrLoseConditionData,
        _ => record,
    }, "");

    /// <summary>Makes the record name no object.</summary>
    public static void Clear(object record)
    {
        foreach (var value in RecordFields.Of(record.GetType()))
            if (value.Type == typeof(int) && Spelling.ReferenceOf(value.Name) == Spelling.Reference.Object) value.Set(record, 0);
    }

    private static IEnumerable<Reference> In(object? value, string name) => value switch
    {
        int number when number != 0 && name != Spelling.GroupId && Spelling.ReferenceOf(name) is var kind and not Spelling.Reference.None =>
            [new(kind, number)],
        null or string or ValueType => [],
        IList items => items.Cast<object>().SelectMany(item => In(item, name)),
        _ => RecordFields.Of(value.GetType()).SelectMany(field => In(field.Get(value), field.Name)),
    };
}
