/*
 * Remembers where and when a drag began, and at its end raises OnFlickCallback with one of four
 * directions, provided the drag took less than InputEnableMilliseconds.
 */
namespace ONYR.UI.Common.Interaction;

public enum FlickVector { LEFT = 0, RIGHT = 1, UP = 2, DOWN = 3 }

/// <summary>Tells where a quick drag on its object went. At present only a gallery shows it.</summary>
public sealed class FlickObjectCtrl : ComponentBase, IDragTarget
{
    private Vector2 startPosition;
    private double startTime;

    [Authored] public float InputEnableMilliseconds { get; set; } = 500;

    public event Action<FlickVector>? OnFlickCallback;

    public override void OnDragStart() => (startPosition, startTime) = (Press.Current?.Position ?? default, Clock.UnscaledTime);

    public override void OnDragEnd()
    {
        if (Press.Current is not { } press || (Clock.UnscaledTime - startTime) * 1000 >= InputEnableMilliseconds) return;
        var way = press.Position - startPosition;
        // The longer axis decides and a tie goes to the vertical: (-30, 10) gives LEFT, (20, -20)
        // gives DOWN.
        OnFlickCallback?.Invoke(MathF.Abs(way.X) > MathF.Abs(way.Y)
            ? way.X < 0 ? FlickVector.LEFT : FlickVector.RIGHT
            : way.Y < 0 ? FlickVector.DOWN : FlickVector.UP);
    }
}
