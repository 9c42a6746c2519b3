namespace ONYR.AppDebug.Menu;

/// <summary>
/// Reads the developers' lists, which lie among the tools' content as text files. A line that begins with # is a comment.
/// </summary>
public static class DebugResources
{
    /// <summary>None when there is no such text.</summary>
    public static OrderedDictionary<string, string>? LoadDictionary(string assetPath, char separator) =>
        Read(assetPath) is { } text ? TextToDictionary(text, separator) : null;

    /// <summary>Nobody calls it at present: all lists are dictionaries.</summary>
    public static List<string>? LoadList(string assetPath, char separator) =>
        Read(assetPath) is { } text ? TextToList(text, separator) : null;

    /// <summary>Takes the lines of exactly two fields.</summary>
    public static OrderedDictionary<string, string> TextToDictionary(string text, char separator)
    {
        var entries = new OrderedDictionary<string, string>();
        foreach (var line in TextToList(text, separator))
            if (line.Split(separator) is [var key, var value]) entries[key] = value;
        return entries;
    }

    /// <summary>Lines stay whole, whatever the separator.</summary>
    public static List<string> TextToList(string text, char separator) =>
        [.. text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#')];

    private static string? Read(string assetPath)
    {
        var file = System.IO.Path.Combine(World.State<Authoring>().Folder ?? "", "tools", assetPath + ".txt");
        return System.IO.File.Exists(file) ? System.IO.File.ReadAllText(file) : null;
    }
}
