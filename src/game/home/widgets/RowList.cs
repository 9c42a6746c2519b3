namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// A list of equal rows that scrolls. However long it is, it makes only the rows that fit, and fills them anew as they come into
/// view.
/// </summary>
public partial class RowList : ComponentBase
{
    /// <summary>The template of a row. Without one, the list's user makes the rows below <see cref="RowParent"/>.</summary>
    [Authored] private SceneObject? Row { get; set; }
    [Authored] private ScrollView View { get; set; } = null!;
    [Authored] protected RecyclingList Rows { get; private set; } = null!;

    /// <summary>Shown while the list has no entries.</summary>
    [Authored] private SceneObject? Empty { get; set; }

    /// <summary>Keeps rows that show two things in turn in step.</summary>
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    public SceneObject RowParent => Rows.SceneObject;

    /// <summary>How many rows a list of so many entries needs.</summary>
    public int RowsFor(int count) => Math.Min(count, (int)MathF.Ceiling(View.Panel.View.Height / Rows.ItemSize) + 1);

    /// <summary>Shows the list from its top. <paramref name="fill"/> gets a row's component and the number of its entry, from 0.</summary>
    public void Show<T>(int count, Action<T, int> fill) where T : Component =>
        Show(count, (row, index) => fill(row.GetComponent<T>()!, index));

    public void Show(int count, Action<SceneObject, int> fill)
    {
        MakeRows(count, null);
        Empty.SetShown(count == 0);
        Rows.SetVerticalIndex(count);
        Rows.Fill = (row, _, place) => fill(row, -place);
        ResetPosition();
        if (!AnimationCtrl.Exists()) return;
        AnimationCtrl.Setup(null);
        AnimationCtrl.RestartAnimation();
    }

    /// <summary>Scrolls to the top, and fills each row that is there once.</summary>
    public void ResetPosition()
    {
        var fill = Rows.Fill;
        Rows.Fill = null;
        Rows.SortByMovement();
        View.ResetPosition();
        Rows.Fill = fill;
        Rows.SortByMovement();
    }

    public virtual void Release()
    {
        Rows.Fill = null;
        foreach (var row in RowParent.Children.ToArray()) row.DestroyNow();
        Rows.SortByMovement();
    }

    /// <summary>Makes the rows that are missing for so many entries.</summary>
    protected void MakeRows(int count, Action<SceneObject>? made)
    {
        while (Row.Exists() && RowParent.Children.Count < RowsFor(count))
        {
            var row = Util.Instantiate(Row, RowParent);
            made?.Invoke(row);
        }
    }
}
