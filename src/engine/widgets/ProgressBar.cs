namespace ONYR.Engine;

/// <summary>Shows a value from 0 to 1 as a part of the widget on its object.</summary>
public class ProgressBar : Component
{
    private float value;

    /// <summary>Setting it raises <see cref="Changed"/>; see <see cref="SetSilently"/>.</summary>
    [Authored]
    public float Value
    {
        get => value;
        set
        {
            if (!Take(value) || !IsCreated) return;
            Turned?.Invoke();
            Changed.Raise(this.value);
        }
    }

    /// <summary>What is as long as the value is high, or a filled picture that is filled as far.</summary>
    [Authored] public Widget? Bar { get; set; }
    [Authored] public bool IsVertical { get; set; }

    /// <summary>How many values there are, both ends included; 0 for all.</summary>
    [Authored] public int Steps { get; set; }

    /// <summary>Layout units between the edge of the widget and the bar.</summary>
    [Authored] public float Margin { get; set; }
    [Authored("onChange")] public Signal<float> Changed { get; set; } = new();

    internal event Action? Turned;

    /// <summary>The rectangle that a full bar covers.</summary>
    protected Rect Room
    {
        get
        {
            var all = GetComponent<Widget>()?.LocalRect ?? default;
            return new(all.X + Margin, all.Y + Margin, Math.Max(0, all.Width - 2 * Margin), Math.Max(0, all.Height - 2 * Margin));
        }
    }

    public void SetSilently(float to) => Take(to);

    /// <summary>Shows where a scroll view stands, and which part of its content shows.</summary>
    internal virtual void Show(float position, float part) => SetSilently(position);

    /// <summary>Updates the bar's widgets to show the current value.</summary>
    protected virtual void Refresh()
    {
        if (!Bar.Exists()) return;
        var isFilled = Bar is Picture { Kind: PictureKind.Filled };
        if (isFilled) ((Picture)Bar).FillAmount = value;
        Place(Bar, 0, isFilled ? 1 : value);
    }

    /// <summary>Lays a widget over a part of the room, counted from the left or the bottom.</summary>
    protected void Place(Widget widget, float from, float to)
    {
        var room = Room;
        widget.Pivot = IsVertical ? Pivot.Bottom : Pivot.Left;
        if (IsVertical) widget.Height = (int)MathF.Round(room.Height * (to - from));
        else widget.Width = (int)MathF.Round(room.Width * (to - from));
        widget.Transform.LocalPosition = IsVertical
            ? new(room.Centre.X, room.Y + room.Height * from, 0) : new(room.X + room.Width * from, room.Centre.Y, 0);
    }

    protected internal override void Created() => Refresh();

    private bool Take(float to)
    {
        to = Maths.Clamp01(to);
        if (Steps > 1) to = MathF.Round(to * (Steps - 1)) / (Steps - 1);
        if (value == to) return false;
        value = to;
        if (IsCreated) Refresh();
        return true;
    }
}
