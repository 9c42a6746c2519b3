using System.Text;
using ONYR.Engine;

namespace ONYR.Content.Master;

/// <summary>
/// Rows of a comma-separated file with their lines. A cell in double quotes may hold commas and, doubled, quotes;
/// \n in a cell stands for a line break of the text.
/// </summary>
public static class CsvFile
{
    public static IEnumerable<(int Line, string[] Cells)> Read(string path)
    {
        var number = 0;
        foreach (var line in SourceText.ReadLines(path))
        {
            number++;
            if (line.Length > 0) yield return (number, Split(line));
        }
    }

    private static string[] Split(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            var c = line[i];
            if (c == '"' && quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[++i]);
            else if (c == '"') quoted = !quoted;
            else if (c == ',' && !quoted) End();
            else if (c == '\\' && i + 1 < line.Length && line[i + 1] == 'n')
            {
                cell.Append('\n');
                i++;
            }
            else cell.Append(c);
        }
        End();
        return [.. cells];

        void End()
        {
            cells.Add(cell.ToString());
            cell.Clear();
        }
    }
}
