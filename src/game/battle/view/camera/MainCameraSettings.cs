namespace ONYR.UI.Utility.Battle;

/// <summary>From where the camera of a fight looks, and how it follows, zooms and shakes. Angles are degrees.</summary>
public sealed partial class MainCameraSettings
{
    [Authored] public float DistanceToTarget { get; set; } = 30;

    /// <summary>Its turn about the vertical axis.</summary>
    [Authored] public float AzimuthAngle { get; set; }

    /// <summary>How far it looks down.</summary>
    [Authored] public float HorizontalAngle { get; set; } = 30;

    /// <summary>Sets it further back.</summary>
    [Authored] public float OffsetZ { get; set; }

    /// <summary>Nearer to its goal than this, it jumps there.</summary>
    [Authored] public float SnapDistance { get; set; } = 0.05f;
    [Authored] public float[] AdjustSpeedArray { get; set; } = [0, 5, 10, 15];
    [Authored] public int AdjustSpeedIndex { get; set; } = 2;

    /// <summary>The speed of the focus by the distance that it still has to go.</summary>
    [Authored] public Curve? FocusAdjustSpeedCurve { get; set; }

    /// <summary>A zoom is a vertical field of view.</summary>
    [Authored] public float[] DefaultZoomArray { get; set; } = [25, 30, 35, 40, 45];
    [Authored] public int DefaultZoomIndex { get; set; } = 2;
    [Authored] public float ZoomMin { get; set; } = 20;
    [Authored] public float ZoomMax { get; set; } = 50;
    [Authored] public float ZoomSpeed { get; set; } = 3;
    [Authored] public float ManualZoomSpeed { get; set; } = 30;
    [Authored] public float ManualZoomMin { get; set; } = 25;
    [Authored] public float ManualZoomMax { get; set; } = 45;

    /// <summary>How far the view leans from the user towards the focus.</summary>
    [Authored] public float[] TargetZoomLevelArray { get; set; } = [0, 0.25f, 0.5f];
    [Authored] public int TargetZoomLevelIndex { get; set; } = 2;

    /// <summary>One for each <see cref="PriorityZoomType"/>, in its order.</summary>
    [Authored] public PriorityZoomData[] PriorityZoomList { get; set; } = [];

    [Authored] public CameraQuakeSetting PlayerDamageQuakeSetting { get; set; }
    [Authored] public CameraQuakeSetting MysteryQuakeSetting { get; set; }
    [Authored] public CameraQuakeSetting ObjectDeadQuakeSetting { get; set; }
    [Authored] public List<CameraCustomQuakeSetting> CustomQuakeSettingList { get; set; } = [];

    [Authored] public bool EnableQuake { get; set; }
    [Authored] public bool EnablePlayerDamageQuake { get; set; }
    [Authored] public bool EnableMysteryQuake { get; set; }
    [Authored] public bool EnableObjectDeadQuake { get; set; }
    [Authored] public bool EnableZoom { get; set; }
    [Authored] public bool EnableManualZoom { get; set; }
    [Authored] public bool EnableTransformUpdate { get; set; }

    [Authored] public float FieldWidth { get; set; }
    [Authored] public float FieldHeight { get; set; }
    [Authored] public Vector2 OriginPoint { get; set; }

    public float DefaultZoom => DefaultZoomArray[DefaultZoomIndex];
    public float AdjustSpeed => AdjustSpeedArray[AdjustSpeedIndex];
    public float TargetZoomLevel => TargetZoomLevelArray[TargetZoomLevelIndex];
    public bool TargetZoomEnable => TargetZoomLevel > 0;
}

/// <summary>How long the camera shakes, and how far to the side and up at most.</summary>
public readonly record struct CameraQuakeSetting(float quakeTimer, Vector2 quakePower);

/// <summary>A quake that attacks ask for by number.</summary>
public readonly record struct CameraCustomQuakeSetting(int patternId, CameraQuakeSetting quakeSetting);
