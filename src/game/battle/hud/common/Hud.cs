using BigBattleStatus = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.UI.Utility.Battle;

/// <summary>What the parts of the HUD ask of the running raid. Each answer also holds for a scene that has no raid.</summary>
internal static class Hud
{
    public static BattlePlayerController? User =>
        StageManager.Validation() && StageManager.Instance.UserPlayerChara is BattlePlayerController user && user.Exists() ? user : null;

    public static BigBattleStatus? Status => BigBattleManager.Validation() ? BigBattleManager.Instance.bigBattleStatus : null;

    public static bool IsLoading => BigBattleManager.Validation() && BigBattleManager.Instance.isBattleLoading;

    public static bool IsDecided => Status is BigBattleStatus.WIN or BigBattleStatus.LOSE;

    /// <summary>Gauges stand still during set-up, field changes and a defeat.</summary>
    public static bool GaugesRun => Status is null or BigBattleStatus.BATTLE or BigBattleStatus.WIN;

    /// <summary>The own special move's words are on the screen.</summary>
    public static bool HasCutIn =>
        BattleStatusUIManager.Validation() && BattleStatusUIManager.Instance.MyPlayerStatusUI.MysteryUI.IsCutInShown;

    public static int CurrentField => StageManager.Validation() ? StageManager.Instance.currentBattleFieldIndex : 0;

    public static int StageId => StageManager.Instance.stageInformation.stageData.id;

    public static BigBattleMenuConst.AreaType AreaType => StageManager.AreaTypeOf(StageId);

    /// <summary>Closes the panels that give way to any other input.</summary>
    public static void CloseOpenPanels()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.OnUIAutoCloseAction?.Invoke();
    }

    /// <summary>True, with a notice to the player, while the own character stands where it can't attack.</summary>
    public static bool RefusesInSafety()
    {
        if (User is not BattlePlayerController { CharacterState.IsSafety: true }) return false;
        if (BattleSafetyInformationManager.Validation()) BattleSafetyInformationManager.Instance.ShowSafetyInformation();
        return true;
    }

    /// <summary>
    /// Does what a click has asked of the own character. While that lies on the ground, as for 1.6 seconds after an ogre's blow, the click
    /// waits until it gets up, unless the player has long forgotten it or the fight has moved on.
    /// </summary>
    public static IEnumerator ActWhenUp(Func<bool> act)
    {
        var end = Clock.Time + 1.7;
        while (Status is null or BigBattleStatus.BATTLE && !act() && User is { IsHelpless: true } && Clock.Time < end) yield return null;
    }

    /// <summary>The share of its hit points that something has left; 0 of 0 counts as full.</summary>
    public static float HpRatio(IObjectParameter parameter) => parameter.Hp == parameter.MaxHp ? 1 : (float)parameter.Hp / parameter.MaxHp;

    public static FacialExpressionType MoodOf(BattleCharacterController character) =>
        character.IsHpLow ? FacialExpressionType.SORROW : FacialExpressionType.NORMAL;

    public static string BattleTypeIconOf(BattlePlayerController player) =>
        ImageResourceSetting.Unit.GetBattleTypeIconName(MasterData.Unit[player.PlayerParameter.UnitID].battle_type_id);
}
