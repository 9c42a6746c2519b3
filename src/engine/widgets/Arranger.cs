namespace ONYR.Engine;

public enum ChildOrder
{
    /// <summary>The order in the hierarchy.</summary>
    Hierarchy,
    Name,
    /// <summary>From left to right, as they lie now.</summary>
    Horizontal,
    /// <summary>From top to bottom, as they lie now.</summary>
    Vertical,
    Custom,
}

/// <summary>Lays out its children: when it is first shown, and whenever it is asked to.</summary>
public abstract class Arranger : Component
{
    private bool isDue = true;

    [Authored] public ChildOrder Order { get; set; }

    /// <summary>The point of the whole that lies on the object's position.</summary>
    [Authored] public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>Raised after each layout.</summary>
    public Signal LaidOut { get; } = new();

    /// <summary>Compares two children, for the custom order.</summary>
    public Comparison<SceneObject>? CustomOrder { get; set; }

    /// <summary>The children in their order, without hidden ones: those take no room.</summary>
    public List<SceneObject> Items
    {
        get
        {
            var items = SceneObject.Children.Where(child => child.Exists() && child.ActiveSelf);
            return Order switch
            {
                ChildOrder.Name => [.. items.OrderBy(child => child.Name, StringComparer.Ordinal)],
                ChildOrder.Horizontal => [.. items.OrderBy(child => child.Transform.LocalPosition.X)],
                ChildOrder.Vertical => [.. items.OrderByDescending(child => child.Transform.LocalPosition.Y)],
                ChildOrder.Custom when CustomOrder is { } compare => [.. items.Order(Comparer<SceneObject>.Create(compare))],
                _ => [.. items],
            };
        }
    }

    /// <summary>Lays out here and now.</summary>
    [Callable]
    public void LayOut()
    {
        isDue = false;
        Arrange(Items);
        GetComponentInParent<ScrollView>()?.UpdateBars();
        LaidOut.Raise();
    }

    /// <summary>Requests a layout before the next frame is drawn; repeated requests are merged.</summary>
    public void LayOutSoon() => isDue = true;

    protected abstract void Arrange(List<SceneObject> items);

    /// <summary>Moves the children, which lie to the right of the origin and below it, so that the pivot is on the origin.</summary>
    protected void Shift(List<SceneObject> items, Vector2 size)
    {
        var factor = Pivot.Factor();
        var shift = new Vector3(-size.X * factor.X, size.Y * (1 - factor.Y), 0);
        if (shift.LengthSquared() > 0) foreach (var item in items) item.Transform.LocalPosition += shift;
    }

    protected internal override void Animate()
    {
        if (isDue) LayOut();
    }
}
