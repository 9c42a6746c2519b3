/*
 * Adds percentage and gimmick constants to the hit classes, a setter that ties a receiver to its
 * character, and the showing of hit effects.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleAbilityManager
{
    public const float CORRECTION_COEFFICIENT = 0.01f;
}

public partial class BattleHitReceiver
{
    public void SetupCharaController(BattleCharacterController charaController) => CharaController = charaController;
}

public partial class BattleHitSender
{
    public void ViewHitEffect(BattleHitReceiver receiver)
    {
        // Each listed effect appears unrotated at the receiver's position; an empty list shows
        // nothing.
        foreach (var name in HitEffectNameList) EffectGenerator.Instance.GetEffect(name, receiver.Transform.Position, Quaternion.Identity);
    }
}

public static partial class BattleParameterCalculate
{
    public const float CORRECTION_VALUE = 100;
    public const float GIMMICK_OFFENSE_ABILITY_VALUE = 0;
    public const float GIMMICK_DEFENSE_ABILITY_VALUE = 0;
}
