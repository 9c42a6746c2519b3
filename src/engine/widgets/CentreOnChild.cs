namespace ONYR.Engine;

/// <summary>
/// Brings one of its children to the middle of the scroll view: after a drag the nearest one, or the one that code asks for.
/// </summary>
public sealed class CentreOnChild : Component
{
    private ScrollView? view;

    /// <summary>How fast the child comes: at 9 nine tenths of the way take a quarter of a second, at 18 half of that.</summary>
    [Authored] public float Strength { get; set; } = 9;

    /// <summary>Raised inside the call, or the end of a drag, that starts centring, with the child that it goes to.</summary>
    public Signal<SceneObject> Centred { get; } = new();

    /// <summary>Raised when the child has come to rest in the middle, also when it already was there.</summary>
    public Signal Finished { get; } = new();

    public SceneObject? CentredObject { get; private set; }
    public ScrollView? View => view.Exists() ? view : view = GetComponentInParent<ScrollView>();

    public void CentreOn(SceneObject? target)
    {
        if (!target.Exists() || View is null) return;
        CentredObject = target;
        var place = View.Transform.LocalPosition;
        var way = View.Panel.View.Centre - Place(target);
        var scale = View.Transform.LocalScale;
        View.SpringTo(new(place.X + (View.MovesHorizontally ? way.X * scale.X : 0), place.Y + (View.MovesVertically ? way.Y * scale.Y : 0)),
            Strength, Finished.Raise);
        Centred.Raise(target);
    }

    /// <summary>Centres the child that is nearest to where the view would come to rest.</summary>
    [Callable]
    public void Recentre()
    {
        if (View is null) return;
        // However hard the push, it goes no further than half a view.
        var half = View.Panel.View.Size / 2;
        var aim = View.Panel.View.Centre - Vector2.Clamp(View.Momentum / View.Dampening * 3, -half, half);
        CentreOn(Children.MinBy(child => Distance(child, aim)));
    }

    /// <summary>Centres the next child to the right or below, or the one before.</summary>
    public void Step(int by)
    {
        if (View is null || Children.MinBy(child => Distance(child, View.Panel.View.Centre)) is not { } now) return;
        var next = Children.Where(child => Ahead(child) > Ahead(now) == by > 0 && child != now).MinBy(child => Distance(child, Place(now)));
        if (next is not null) CentreOn(next);
    }

    protected internal override void OnEnabled()
    {
        view = null;
        if (View is null) return;
        View.Centring = this;
        View.DragFinished.Add(Recentre);
    }

    protected internal override void OnDisabled()
    {
        if (!view.Exists()) return;
        view.DragFinished.Remove(Recentre);
        if (view.Centring == this) view.Centring = null;
    }

    private IEnumerable<SceneObject> Children => SceneObject.Children.Where(child => child.ActiveInHierarchy);

    /// <summary>Where it lies in the panel.</summary>
    private Vector2 Place(SceneObject child)
    {
        var place = View!.Transform.ToLocal(child.Transform.Position);
        return new(place.X, place.Y);
    }

    private float Ahead(SceneObject child) => View!.MovesHorizontally ? Place(child).X : -Place(child).Y;

    private float Distance(SceneObject child, Vector2 from)
    {
        var way = Place(child) - from;
        return (View!.MovesHorizontally ? MathF.Abs(way.X) : 0) + (View.MovesVertically ? MathF.Abs(way.Y) : 0);
    }
}
