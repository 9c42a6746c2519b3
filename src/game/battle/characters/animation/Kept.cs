namespace ONYR.UI.Utility.Battle;

public partial class AnimationControlHelper
{
    public void SetBool(string parameterName, bool value)
    {
        if (targetAnimator.Exists()) targetAnimator.SetBool(parameterName, value);
    }
}

public static partial class BattleObjectAngle
{
    public static BattleObjectAngleType GetAngleTypeFromID(string id) =>
        (BattleObjectAngleType)Math.Max(0, Array.LastIndexOf(ids, id, ids.Length - 1, ids.Length - 1));
}
