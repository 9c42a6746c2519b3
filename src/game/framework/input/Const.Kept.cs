namespace Plovak.Brova.Client.Input;

/// <summary>When a touch is a tap, a press, a flick or a swipe, unless somebody sets otherwise. Distances are pixels.</summary>
public static class Const
{
    /// <summary>What the fingers do. "Tached" is a finger that has come down, from which any of the others may follow.</summary>
    public enum TapState { None = 0, Tached = 1, UiSelected = 2, Tap = 3, DoubleTap = 4, Pinch = 5, Press = 6, Flick = 7, Swipe = 8 }

    public const float DefaultTapLimitSeconds = 0.2f;
    public const float DefaultDoubleTapLimitSeconds = 0.1f;
    public const float DefaultSwipeNeedDistance = 10;
    public const float DefaultPressNeedSeconds = 0.5f;
    public const float DefaultFlickLimitSeconds = 0.3f;
    public const float DefaultFlickNeedDistance = 20;

    /// <summary>Whether touches on widgets count as well.</summary>
    public const bool IgnoreHitUi = false;
}
