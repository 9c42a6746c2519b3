namespace ONYR.Engine;

/// <summary>A slider: a value that is set by dragging along the widget on its object.</summary>
public class Slider : ProgressBar, IDragTarget
{
    /// <summary>Stands at the value.</summary>
    [Authored] public SceneObject? Thumb { get; set; }

    /// <summary>Raised when the finger leaves.</summary>
    [Authored("onRelease")] public Signal Released { get; set; } = new();

    public bool FollowsAtOnce => true;

    public override void OnPress(bool isDown)
    {
        if (isDown) Value = ValueAt(PartAtFinger);
        else Released.Raise();
    }

    public override void OnDrag(Vector2 delta) => Value = ValueAt(PartAtFinger);

    /// <summary>The part of the room up to the finger, counted from the left or the bottom.</summary>
    protected float PartAtFinger
    {
        get
        {
            var (point, room) = (Press.Current!.PointOn(Transform), Room);
            return IsVertical ? (point.Y - room.Y) / Math.Max(1, room.Height) : (point.X - room.X) / Math.Max(1, room.Width);
        }
    }

    /// <summary>The value for such a part.</summary>
    protected virtual float ValueAt(float part) => part;

    protected override void Refresh()
    {
        base.Refresh();
        if (!Thumb.Exists()) return;
        var room = Room;
        Thumb.Transform.LocalPosition = IsVertical
            ? new(room.Centre.X, room.Y + room.Height * Value, 0) : new(room.X + room.Width * Value, room.Centre.Y, 0);
    }
}
