namespace ONYR.Data.Master.Base;

/// <summary>
/// A column of a master table. <paramref name="Target"/> names the table, or one of its columns, in which its values
/// must occur; with "?" at its end the value 0 names nothing.
/// </summary>
public sealed record MasterColumn(string Name, string Type, string? Target);

/// <summary>
/// A master table as the schema file describes it, for the tools that make and check the database.
/// It exists once (<paramref name="IsCommon"/>), once for each stage, or both. Its rows are stored in the order of the columns that
/// <paramref name="Ascending"/> names, if any.
/// </summary>
public sealed record MasterTableSchema(string Name, bool IsCommon, bool IsOfStage, string[] Ascending, MasterColumn[] Columns);

/// <summary>All tables of the master database.</summary>
public static partial class MasterSchema;
