namespace ONYR.Engine;

/// <summary>
/// A long list made of few rows: those that scroll out at one end come in at the other and are filled anew.
/// Its children are the rows. Places count 0, -1, -2 … downwards, or 0, 1, 2 … to the right; a row stands at its place times the item size.
/// </summary>
public class RecyclingList : Component
{
    private readonly List<SceneObject> rows = [];
    private readonly Dictionary<SceneObject, int> filled = [];
    private ScrollView? view;
    private bool isStale = true;

    /// <summary>Layout units from one row to the next.</summary>
    [Authored] public int ItemSize { get; set; } = 100;

    /// <summary>The least and the greatest place there is. When both are equal the list has no end, unless <see cref="HasEnds"/>.</summary>
    [Authored] public int MinIndex { get; set { field = value; isStale = true; } }
    [Authored] public int MaxIndex { get; set { field = value; isStale = true; } }

    /// <summary>Fills a row: the object, its number among the rows, and its place in the list. Called when the place has changed.</summary>
    public Action<SceneObject, int, int>? Fill { get; set; }

    public IReadOnlyList<SceneObject> Rows => rows;

    /// <summary>Equal places then mean one entry, not a list without end.</summary>
    public bool HasEnds { get; set; }
    public bool IsEndless => !HasEnds && MinIndex == MaxIndex;

    private ScrollView? View => view ??= GetComponentInParent<ScrollView>();
    private bool IsHorizontal => View is { MovesVertically: false };
    private Vector3 Axis => IsHorizontal ? Vector3.UnitX : Vector3.UnitY;

    /// <summary>Puts the rows in order from the start, as they lie now, and fills them all.</summary>
    [Callable]
    public void SortByMovement() => Sort(SceneObject.Children.OrderBy(row => Place(row) * (IsHorizontal ? 1 : -1)));

    /// <summary>Sorts the rows by their names.</summary>
    [Callable]
    public void SortByName() => Sort(SceneObject.Children.OrderBy(row => row.Name, StringComparer.Ordinal));

    /// <summary>Fills every row again where it is: the data have changed.</summary>
    [Callable]
    public void Refresh()
    {
        filled.Clear();
        Wrap();
    }

    /// <summary>Brings the rows to where the view is now; also after a jump over many of them.</summary>
    [Callable]
    public void Wrap()
    {
        isStale = false;
        if (View is null || rows.Count == 0 || ItemSize <= 0) return;
        var centre = Along(Transform.ToLocal(View.Transform.FromLocal(new(View.Panel.View.Centre, 0))));
        float span = ItemSize * rows.Count;
        for (var i = 0; i < rows.Count; i++)
        {
            if (!rows[i].Exists()) continue;
            var place = Along(rows[i].Transform.LocalPosition);
            var moved = place + MathF.Round((centre - place) / span) * span;
            if (!IsThere(IndexAt(moved))) moved += IndexAt(moved) < MinIndex ? span : -span;
            if (IsThere(IndexAt(moved))) place = moved;
            Put(i, place);
        }
    }

    /// <summary>
    /// The room of all places, seen from another object. Null when the list has no end, or has a widget that measures it.
    /// </summary>
    internal Rect? WholeLength(Transform seenFrom)
    {
        if (IsEndless || GetComponent<Widget>() is not null) return null;
        var (first, last) = ((MinIndex - 0.5f) * ItemSize, (MaxIndex + 0.5f) * ItemSize);
        var (from, to) = (seenFrom.ToLocal(Transform.FromLocal(Axis * first)), seenFrom.ToLocal(Transform.FromLocal(Axis * last)));
        return Rect.Between(from.X, from.Y, to.X, to.Y);
    }

    protected internal override void OnEnabled()
    {
        view = null;
        if (View is null) return;
        View.List = this;
        View.Moved.Add(Wrap);
    }

    protected internal override void OnDisabled()
    {
        if (!view.Exists()) return;
        view.Moved.Remove(Wrap);
        if (view.List == this) view.List = null;
    }

    protected internal override void Animate()
    {
        if (!isStale) return;
        if (rows.Count == 0) SortByMovement();
        else Wrap();
    }

    private void Sort(IEnumerable<SceneObject> order)
    {
        var sorted = order.ToList();
        rows.Clear();
        rows.AddRange(sorted);
        filled.Clear();
        for (var i = 0; i < rows.Count; i++) Put(i, (IsHorizontal ? i : -i) * ItemSize);
        Wrap();
    }

    private void Put(int row, float place)
    {
        var (target, index) = (rows[row], IndexAt(place));
        if (Along(target.Transform.LocalPosition) != place) target.Transform.LocalPosition = Axis * place;
        if (!IsThere(index))
        {
            filled.Remove(target);
            target.SetActive(false);
        }
        else if (!filled.TryGetValue(target, out var before) || before != index)
        {
            filled[target] = index;
            target.SetActive(true);
            if (Fill is { } fill) World.Guard(() => fill(target, row, index));
        }
    }

    private bool IsThere(int index) => IsEndless || index >= MinIndex && index <= MaxIndex;
    private int IndexAt(float place) => (int)MathF.Round(place / ItemSize);
    private float Place(SceneObject row) => Along(row.Transform.LocalPosition);
    private float Along(Vector3 point) => IsHorizontal ? point.X : point.Y;
}
