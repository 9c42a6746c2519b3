using System;
using System.IO;
using System.Linq;

namespace ONYR.Testing;

/// <summary>Changes authored tables wherever their rows stand and whatever they hold today.</summary>
public static class TableFile
{
    /// <summary>
    /// Writes a cell of the last row that begins so, and gives its line. A value with line breaks puts further rows before that one.
    /// </summary>
    public static int Write(string path, string row, string column, string value)
    {
        var lines = File.ReadAllLines(path);
        var line = Array.FindLastIndex(lines, text => text.StartsWith(row));
        var cells = lines[line].Split(',');
        cells[Array.IndexOf(lines[0].Split(','), column)] = value;
        lines[line] = string.Join(',', cells);
        File.WriteAllLines(path, lines);
        return line + 1;
    }
}
