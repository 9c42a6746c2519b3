namespace ONYR.UI.Utility.Battle;

/// <summary>The scripted zooms. While one runs, only those that stand after it here can take its place.</summary>
public enum PriorityZoomType { Attack, Mystery, CONTINUE_ZOOM_IN, CONTINUE_ZOOM_OUT }

/// <summary>A scripted zoom: it follows a curve in, holds at one of its keys, and follows it out again.</summary>
public sealed class PriorityZoomData
{
    [Authored] public bool Enable { get; set; } = true;

    /// <summary>The seconds of the whole curve.</summary>
    [Authored] public float Time { get; set; }

    /// <summary>The degrees by which the view narrows where the curve is 1.</summary>
    [Authored] public float Zoom { get; set; }
    [Authored] public Curve Curve { get; set; } = Curve.Linear;
    [Authored] public int PauseKey { get; set; }
    [Authored] public float PauseTime { get; set; }

    // Below 0 these three leave the camera's own values in force.
    [Authored] public float StartZoomSpeedOverride { get; set; } = -1;
    [Authored] public float EndZoomSpeedOverride { get; set; } = -1;
    [Authored] public float DefaultZoomOverride { get; set; } = -1;

    public float PauseKeyTime => Curve.Keys[PauseKey].Time;
    public float PauseKeyValue => Curve.Keys[PauseKey].Value;

    // The seconds at which going in, holding and going out end.
    public float StartMax => PauseKeyTime * Time;
    public float PauseMax => StartMax + PauseTime;
    public float EndMax => Time + PauseTime;
}
