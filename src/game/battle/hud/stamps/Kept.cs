/*
 * Gives BalloonIndicator a write-only TrackingTarget that passes its value to Target.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BalloonIndicator
{
    public enum AnimationState { NON_DISPLAY }

    public SceneObject? TrackingTarget { set => Target = value; }
}
