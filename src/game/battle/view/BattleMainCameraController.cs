namespace ONYR.UI.Utility.Battle;

/// <summary>The camera of a fight.</summary>
public sealed class BattleMainCameraController : SingletonComponentBase<BattleMainCameraController>
{
    [Authored] public MainCameraSettings cameraSettings { get; set; } = new();
}

/// <summary>From where the camera of a fight looks.</summary>
public sealed class MainCameraSettings
{
    /// <summary>Its turn about the vertical axis in degrees.</summary>
    [Authored] public float AzimuthAngle { get; set; }
}
