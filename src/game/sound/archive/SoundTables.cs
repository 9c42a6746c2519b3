namespace ONYR.Libraries.CustomSound;

/// <summary>What the property lists say: which archive holds the sounds of a data name, and which row holds a cue.</summary>
internal sealed class SoundTables
{
    private const string MovieEnding = ".film";

    public Dictionary<string, CPKProperty> Properties { get; } = [];
    public Dictionary<string, CPKProperty> Cues { get; } = [];

    /// <summary>A later list replaces a data name; a cue stays with the list that named it first.</summary>
    public void Add(string listText)
    {
        var rows = CPKProperty.GetDictionaryFromText(listText);
        foreach (var (name, property) in rows)
            if (!name.EndsWith(MovieEnding)) Properties[name] = property;
        AddCues(listText, rows);
    }

    public void AddCues(string listText, IReadOnlyDictionary<string, CPKProperty> rows)
    {
        foreach (var fields in SoundList.Rows(listText))
            if (rows.TryGetValue(fields[0], out var property))
                foreach (var cue in fields.Skip(CPKProperty.FieldCount)) Cues.TryAdd(cue, property);
    }
}
