/*
 * Gives target finders the angle in degrees between their facing and an object, and declares two
 * marker attributes for properties.
 */
namespace ONYR.UI.Utility.Battle;

public partial class TargetingBase
{
    public float GetAngleToTarget(SceneObject obj) => BattleTargetingUtility.CalcAngleToTarget(Finder, obj);
}

[AttributeUsage(AttributeTargets.Property)] public sealed class PlayerAttackTargetingSettingPatternType : Attribute;

[AttributeUsage(AttributeTargets.Property)] public sealed class EnemyAttackTargetingSettingPatternType : Attribute;
