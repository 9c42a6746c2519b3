using System.Text;
using ONYR.Data.Csv;

namespace LabeledCSVIO;

/// <summary>
/// Writes flat records as a table and reads them back: a line of types, a line of names, then a line for each record.
/// A column "KEY" may hold a key for each. There is no quoting.
/// </summary>
public static partial class LabeledCSV
{
    public const string COL_DELIMITER = "\n";
    public const string ROW_DELIMITER = ",";
    public const string PATH_SPACE = "/";
    public const string KEY_COLUMN_NAME = "KEY";

    public static string ObjectToCSV<T, K>(T[] records, K[]? keys = null)
    {
        RecordText.WarnOfSlowness();
        var fields = RecordText.Fields(typeof(T), withHidden: true);
        var hasKeys = keys is { Length: > 0 };
        var text = new StringBuilder();
        Add(hasKeys ? typeof(K).Name : null, fields.Select(field => field.FieldType.Name));
        Add(hasKeys ? KEY_COLUMN_NAME : null, fields.Select(field => field.Name));
        for (var i = 0; i < records.Length; i++)
        {
            var record = records[i];
            Add(hasKeys ? RecordText.ToText(keys![i]) : null, fields.Select(field => RecordText.ToText(field.GetValue(record))));
        }
        return text.ToString();

        void Add(string? key, IEnumerable<string> cells) =>
            text.AppendJoin(ROW_DELIMITER, key is null ? cells : cells.Prepend(key)).Append(COL_DELIMITER);
    }
}
