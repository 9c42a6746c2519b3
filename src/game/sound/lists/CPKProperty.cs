namespace ONYR.Libraries.CustomSound;

/// <summary>Which archive and which cue sheet hold the sounds of one data name.</summary>
public sealed record CPKProperty
{
    public string DataName { get; init; } = "";
    public string CpkName { get; init; } = "";
    public string CueSheetName { get; init; } = "";

    /// <summary>The cue sheet's files in the archive, without their extensions.</summary>
    public string SheetFileName { get; init; } = "";

    /// <summary>The archive comes with the program instead of from the content server.</summary>
    public bool IsSystem { get; init; }

    public static OrderedDictionary<string, CPKProperty> GetDictionaryFromText(string listText) =>
        SoundList.Read(listText, fewestFields: 5, fields =>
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
