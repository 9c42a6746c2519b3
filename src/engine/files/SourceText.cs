using System.IO;
using System.Text;

namespace ONYR.Engine;

/// <summary>
/// Reads what people wrote. Some editors end lines as Windows does, or begin a file with a byte order mark: neither is part of the text.
/// </summary>
public static class SourceText
{
    /// <summary>
    /// The files of a folder, on each system in the same order, without pages for developers, what is hidden, and what editors leave.
    /// </summary>
    public static IEnumerable<string> Files(string folder, string pattern = "*", SearchOption depth = SearchOption.AllDirectories) =>
        Directory.GetFiles(folder, pattern, new EnumerationOptions { RecurseSubdirectories = depth == SearchOption.AllDirectories })
            .Where(file => !file.EndsWith(".md") && file[^1] is not ('~' or '#'))
            .OrderBy(file => file.Replace('\\', '/'), StringComparer.Ordinal);

    public static string Read(string file) => File.ReadAllText(file).ReplaceLineEndings("\n");

    public static string[] ReadLines(string file) => File.ReadAllLines(file);

    /// <summary>The text as it is packed for players.</summary>
    public static byte[] ReadBytes(string file) => Encoding.UTF8.GetBytes(Read(file));
}
