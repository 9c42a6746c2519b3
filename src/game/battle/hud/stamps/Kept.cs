namespace ONYR.UI.Utility.Battle;

public partial class BalloonIndicator
{
    public SceneObject? TrackingTarget { set => Target = value; }
}
