using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

/// <summary>What the property lists say: which archive holds the sounds of a data name, and which row holds a cue.</summary>
internal sealed class SoundTables
{
    private const string MovieEnding = ".film";

    public Dictionary<string, CPKProperty> Properties { get; } = [];
    public Dictionary<string, CPKProperty> Cues { get; } = [];

    private readonly Dictionary<SoundCpkType, HashSet<CPKProperty>> lists = [];

    /// <summary>
    /// A later list replaces a data name; a cue stays with the list that named it first. A new version of a list takes the old one's place.
    /// </summary>
    public void Add(SoundCpkType list, string listText)
    {
        var rows = CPKProperty.GetDictionaryFromText(listText);
        if (lists.TryGetValue(list, out var old))
            foreach (var table in new[] { Properties, Cues })
                foreach (var (name, property) in table)
                    if (old.Contains(property)) table.Remove(name);
        lists[list] = new(rows.Values, ReferenceEqualityComparer.Instance);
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
