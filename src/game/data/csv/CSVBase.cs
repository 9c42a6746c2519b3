using System.IO;
using System.Text;

namespace ONYR.Data.Csv;

/// <summary>
/// Reads and writes a simple comma-separated table of the developer tools. The members of the enumeration name its columns,
/// written in lower case in the first line. There is no quoting. Faults are logged and never stop a load.
/// </summary>
public abstract partial class CSVBase<TColumn> where TColumn : struct, Enum
{
    private static readonly TColumn[] columns = Enum.GetValues<TColumn>();

    private readonly Dictionary<TColumn, int> headerTitleList = [];
    private string[] bodyOneLineData = [];

    /// <summary>Makes a record of the line that was read last and keeps it.</summary>
    protected abstract void LoadBodyData();
    protected abstract void SaveBodyData(TextWriter writer);

    public void Load(string filePath)
    {
        bodyOneLineData = [];
        try
        {
            using var reader = new StreamReader(filePath, Encoding.UTF8);
            if (reader.Peek() < 0) return;
            SetHeaderColumnList(reader.ReadLine()!.Split(','));
            while (reader.Peek() >= 0)
            {
                SplitBodyOneLine(reader);
                LoadBodyData();
            }
        }
        catch (Exception e)
        {
            Debug.Log($"LoadError:{filePath} Line: {string.Join(",", bodyOneLineData)}");
            Debug.Log(e.StackTrace);
        }
    }

    public void Save(string filePath)
    {
        using var writer = new StreamWriter(filePath, append: false);
        writer.WriteLine(GenerateHeader());
        SaveBodyData(writer);
    }

    public string GenerateHeader() => string.Join(",", columns.Select(column => ChangeEnumNameToTitle(column.ToString())));

    /// <summary>Reads as many cells as there are columns. A header with fewer is a fault.</summary>
    public void SetHeaderColumnList(string[] cells)
    {
        headerTitleList.Clear();
        for (var i = 0; i < columns.Length; i++)
        {
            var name = ChangeTitleToEnumName(cells[i]);
            foreach (var column in columns)
                if (column.ToString() == name) headerTitleList.Add(column, i);
        }
    }

    public void SplitBodyOneLine(TextReader reader) => bodyOneLineData = reader.ReadLine()!.Split(',');

    protected string GetDataString(TColumn column)
    {
        if (headerTitleList.TryGetValue(column, out var place) && place < bodyOneLineData.Length)
            return bodyOneLineData[place].Replace("\"", "");
        Debug.Log((headerTitleList.ContainsKey(column) ? "NotLoad:" : "InvalidIndex:") + column);
        return "";
    }

    protected int GetDataInt(TColumn column) => int.TryParse(GetDataString(column), out var value) ? value : Fail(column, "NotInt:", -1);

    private static T Fail<T>(TColumn column, string problem, T instead)
    {
        Debug.Log(problem + column);
        return instead;
    }

    public static string ChangeEnumNameToTitle(string name) => name.ToLowerInvariant();
    public static string ChangeTitleToEnumName(string title) => title.ToUpperInvariant();
}

/// <summary>A tool table with its records.</summary>
public abstract class CSVBase<TColumn, TRecord> : CSVBase<TColumn> where TColumn : struct, Enum
{
    private readonly List<TRecord> dataList = [];

    public List<TRecord> GetDataList() => dataList;

    /// <summary>The value of one column: a number or a text.</summary>
    public abstract object ExtractData(TRecord record, TColumn column);

    protected abstract TRecord Read();

    protected sealed override void LoadBodyData() => dataList.Add(Read());

    protected sealed override void SaveBodyData(TextWriter writer)
    {
        foreach (var record in dataList)
            writer.WriteLine(string.Join(",", Enum.GetValues<TColumn>().Select(column => ExtractData(record, column))));
    }
}
