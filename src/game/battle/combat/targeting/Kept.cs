namespace ONYR.UI.Utility.Battle;

public partial class TargetingBase
{
    public float GetAngleToTarget(SceneObject obj) => BattleTargetingUtility.CalcAngleToTarget(Finder, obj);
}
