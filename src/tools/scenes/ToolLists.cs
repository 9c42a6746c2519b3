namespace ONYR.Tools;

/// <summary>Fills the tools' scroll views.</summary>
public static class ToolLists
{
    /// <summary>Replaces all rows by one for each record, and goes back to the start. The view may be hidden.</summary>
    public static List<TRow> Refill<TRow, TRecord>(this OnyrScrollView view, IEnumerable<TRecord> records, Action<TRow, TRecord> setup)
        where TRow : Component
    {
        view.Init();
        ComponentBase.DestroyImmediate(view.GetChildList());
        var rows = new List<TRow>();
        foreach (var record in records)
        {
            rows.Add(view.Add<TRow>(0)!);
            rows[^1].SceneObject.SetLayer(view.SceneObject.Layer, isRecursion: true);
            setup(rows[^1], record);
        }
        view.ResetPosition();
        return rows;
    }
}
