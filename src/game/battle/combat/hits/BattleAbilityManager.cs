namespace ONYR.UI.Utility.Battle;

/// <summary>Gives the user the head start on the special move's gauge that its abilities promise, when the raid begins.</summary>
public sealed partial class BattleAbilityManager : SingletonComponentBase<BattleAbilityManager>
{
    /// <summary>Abilities count in percent.</summary>
    public const float CORRECTION_VALUE = 100;

    private BattleCharacterController? userCharacterController;

    /// <summary>Called once the user's own character exists.</summary>
    public void SetupEvent()
    {
        userCharacterController = StageManager.Instance.UserPlayerChara;
        if (!userCharacterController.Exists())
        {
            Debug.LogError("ユーザが操作するキャラクタがありません．");
            return;
        }
        if (!BigBattleManager.Validation()) return;
        BigBattleManager.Instance.BigBattleStartEvent -= BigBattleStartAbilityEvent;
        BigBattleManager.Instance.BigBattleStartEvent += BigBattleStartAbilityEvent;
    }

    public void BigBattleStartAbilityEvent()
    {
        if (userCharacterController is not BattleCharacterController user || !user.Exists()) return;
        foreach (var ability in user.AbilityDataList ?? [])
            if (ability?.type == (int)AbilityTypeKind.DEFAULT_MYSTERIES_CHARGE)
                user.UpdateMysteryGauge((int)(user.Parameter.MaxMysteryGauge * ability.effect_value1 / CORRECTION_VALUE));
    }

    protected override void Destroyed() => userCharacterController = null;
}
