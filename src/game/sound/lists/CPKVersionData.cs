namespace ONYR.Libraries.CustomSound;

/// <summary>One archive of a download list.</summary>
public sealed record CPKVersionData
{
    /// <summary>That of an archive which was never fetched.</summary>
    public const string OffSetVersion = "0";

    public string CpkName { get; init; } = "";

    /// <summary>Also the name of the server's folder that holds the archive.</summary>
    public string Version { get; init; } = OffSetVersion;

    /// <summary>In bytes. Nobody reads it at present.</summary>
    public long FileSize { get; init; }

    /// <summary>Lower-case digits; an archive without a digest is not checked.</summary>
    public string? MD5HashHexString { get; init; }

    public static OrderedDictionary<string, CPKVersionData> GetDictionaryFromText(string listText) =>
        SoundList.Read(listText, fewestFields: 3, fields =>
        {
            var digest = fields.ElementAtOrDefault(3);
            if (digest == "") Debug.Log<LogFormat.System.Sound>("CPKファイルのハッシュ値がありません。 FileName =" + fields[0]);
            var archive = new CPKVersionData
            {
                CpkName = fields[0],
                Version = fields[1],
                FileSize = SoundList.ParseSize(fields[2]),
                MD5HashHexString = digest == "" ? null : digest,
            };
            return (archive.CpkName, archive.CpkName, archive);
        });
}
