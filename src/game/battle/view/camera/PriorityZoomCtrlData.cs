namespace ONYR.UI.Utility.Battle;

/// <summary>Runs one scripted zoom at a time.</summary>
public sealed class PriorityZoomCtrlData
{
    private const float NoOverride = -1;

    private PriorityZoomData? running;
    private PriorityZoomType priority;
    private float time;

    /// <summary>The degrees by which the view is narrower now.</summary>
    public float Zoom { get; private set; }
    public float ZoomSpeedOverride { get; private set; } = NoOverride;
    public float DefaultZoomOverride { get; private set; } = NoOverride;

    /// <summary>Asked for again while it runs, a zoom holds its peak anew.</summary>
    public void Start(PriorityZoomType type, PriorityZoomData zoom)
    {
        if (!zoom.Enable) return;
        if (running is null || priority < type || time >= running.EndMax) (running, priority, time) = (zoom, type, 0);
        else if (priority == type) time = Math.Min(time, running.StartMax);
    }

    /// <summary>Moves whichever zoom runs on to where the hold of the given one ends.</summary>
    public void End(PriorityZoomData zoom)
    {
        if (running is not null) time = zoom.PauseMax;
    }

    public void Advance(float seconds)
    {
        (Zoom, ZoomSpeedOverride, DefaultZoomOverride) = (0, NoOverride, NoOverride);
        if (running is not { } zoom) return;
        time += seconds;
        if (time < zoom.PauseMax)
        {
            Zoom = zoom.Zoom * (time < zoom.StartMax ? zoom.Curve.At(time / zoom.Time) : zoom.PauseKeyValue);
            (ZoomSpeedOverride, DefaultZoomOverride) = (zoom.StartZoomSpeedOverride, zoom.DefaultZoomOverride);
        }
        else if (time < zoom.EndMax)
            (Zoom, ZoomSpeedOverride) = (zoom.Zoom * zoom.Curve.At((time - zoom.PauseTime) / zoom.Time), zoom.EndZoomSpeedOverride);
        else running = null;
    }
}
