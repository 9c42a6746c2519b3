namespace ONYR.UI.Utility.Battle;

/// <summary>Where one shot of a volley will start, and where it will point.</summary>
public readonly record struct OccurForcastTransform(Vector3 position, Quaternion rotation);
