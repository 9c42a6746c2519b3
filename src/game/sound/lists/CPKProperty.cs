namespace ONYR.Libraries.CustomSound;

/// <summary>Which archive and which cue sheet hold the sounds of one data name.</summary>
public sealed record CPKProperty
{
    /// <summary>The fields of a row that describe the property. The cues follow them.</summary>
    internal const int FieldCount = 5;

    public string DataName { get; init; } = "";
    public string CpkName { get; init; } = "";
    public string CueSheetName { get; init; } = "";

    /// <summary>The cue sheet's files in the archive, without their extensions.</summary>
    public string SheetFileName { get; init; } = "";

    /// <summary>The archive comes with the program instead of from the content server.</summary>
    public bool IsSystem { get; init; }

    public static OrderedDictionary<string, CPKProperty> GetDictionaryFromText(string listText) =>
        SoundList.Read(listText, FieldCount, fields =>
        {
            var property = new CPKProperty
            {
                DataName = fields[0],
                CpkName = fields[1],
                CueSheetName = fields[2],
                SheetFileName = fields[3],
                IsSystem = bool.Parse(fields[4]),
            };
            return (property.DataName, property.CpkName, property);
        });
}
