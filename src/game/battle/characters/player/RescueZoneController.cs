namespace ONYR.UI.Utility.Battle;

/// <summary>The circle around a fallen unit. Allies who stand in it long enough help the unit up; two of them take half the time.</summary>
public sealed class RescueZoneController : Component
{
    public enum EffectLoadStatus { NONE, LOADING, FINISH }

    private BattlePlayerController? player;
    private BattleEffectController? effect;
    private EffectLoadStatus effectLoadStatus;
    private float revivalTimeCount;

    /// <summary>It was told to close while its effect was being loaded.</summary>
    private bool isClosing;

    public event Action? OpenEvent, CloseEvent;

    /// <summary>Tells the seconds gathered so far.</summary>
    public event Action<float>? UpdateRevivalTimeEvent;

    [Authored] public Collider ZoneCollider { get; set; } = null!;
    [Authored] public string EffectName { get; set; } = "";

    public bool IsOpen => effectLoadStatus != EffectLoadStatus.NONE;

    private static bool IsInRaid => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) && BigBattleManager.Validation();

    private bool HasUsedUpRescues => player.Exists()
        && MasterData.BigBattleStage.GetSpecifiedMaster(UserData.SelectBigBattleStageId) is { rescue_restriction_flag: true } stage
        && player.RescueContinueCount >= stage.limit_continue_number;

    public void Setup(BattlePlayerController player)
    {
        this.player = player;
        ZoneCollider.Enabled = false;
        if (!IsInRaid) return;
        BigBattleManager.Instance.BattleWinEvent -= CloseZone;
        BigBattleManager.Instance.BattleWinEvent += CloseZone;
    }

    /// <summary>It stays closed for a unit that the stage allows no further rescue.</summary>
    public void ChangeActive(bool isActive)
    {
        if (!IsInRaid) return;
        if (!isActive) CloseZone();
        else if (!HasUsedUpRescues) OpenZone();
    }

    public void OpenZone()
    {
        isClosing = false;
        // The load goes on while the unit is hidden.
        if (effectLoadStatus == EffectLoadStatus.NONE && player.Exists()) EffectGenerator.Instance.StartRoutine(Open(player));
    }

    public void CloseZone()
    {
        ZoneCollider.Enabled = false;
        isClosing = effectLoadStatus == EffectLoadStatus.LOADING;
        if (effectLoadStatus != EffectLoadStatus.FINISH) return;
        if (effect.Exists()) effect.StopEffect();
        (effect, effectLoadStatus, revivalTimeCount) = (null, EffectLoadStatus.NONE, 0);
        CloseEvent?.Invoke();
    }

    public void SetRevivalTimeCount(float timeCount)
    {
        revivalTimeCount = timeCount;
        UpdateRevivalTimeEvent?.Invoke(timeCount);
        if (player.Exists() && player.Announces) BattlePlayerSynchroManager.Instance.SendRescueRevival(timeCount);
    }

    public void RescueRevival()
    {
        revivalTimeCount = 0;
        if (!player.Exists()) return;
        if (player.IsUser && BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.RescueRevivalContinue();
        else if (player.IsNpc) player.Revival(isSynchro: false, null, RevivalType.RESCUE);
    }

    /// <summary>The time is counted on the unit's own client; the others only show it.</summary>
    public bool CheckEnableCollider() => player.Exists() && (player.IsNpc || player.IsUser);

    protected override void ContactStay(Contact contact)
    {
        if (!player.Exists() || !player.IsDead || contact.Other.Layer != LayerValue.PlayerBody || contact.Theirs == player.BodyCollider)
            return;
        if (!IsInRaid || BigBattleManager.Instance.bigBattleStatus != BigBattleManager.BigBattleStatus.BATTLE) return;
        SetRevivalTimeCount(revivalTimeCount + Clock.Delta);
        if (revivalTimeCount >= LevelDefine.RESCUE_REVIVAL_TIME) RescueRevival();
    }

    protected override void Destroyed()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.BattleWinEvent -= CloseZone;
    }

    private IEnumerator Open(BattlePlayerController fallen)
    {
        effectLoadStatus = EffectLoadStatus.LOADING;
        yield return EffectGenerator.Instance.GetEffectToCharacterAsync(EffectName, fallen, null, made => effect = made);
        // An effect that ends by itself goes back to the pool, and is then somebody else's.
        if (effect.Exists()) effect.StopEvent = _ => effect = null;
        effectLoadStatus = EffectLoadStatus.FINISH;
        ZoneCollider.Enabled = CheckEnableCollider();
        OpenEvent?.Invoke();
        if (isClosing) CloseZone();
    }
}
