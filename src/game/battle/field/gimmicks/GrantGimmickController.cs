using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.Battle.Field;

/// <summary>An item box: one hit opens it, its animation drops what it holds, and then it vanishes.</summary>
public sealed partial class GrantGimmickController : GimmickStateMachine<GrantGimmickData, GrantGimmickController.State>, ITargetable
{
    public enum State { CLOSE, OPEN }

    /// <summary>The box was opened here, and the room hears of it with the drop.</summary>
    private bool isSyncDrop;

    /// <summary>Another player has opened it, and its animation has not dropped the own share yet.</summary>
    private bool owesDrop;

    [Authored("state")] public State StartState { get => CurrentState; set => CurrentState = value; }

    public bool IsOpened => CurrentState == State.OPEN;
    public bool IsTargetable => SceneObject.ActiveInHierarchy && !IsOpened;
    public ObjectController ObjectController => this;
    public override float AppearanceSize => WidthOf(null);

    public override void Init()
    {
        base.Init();
        AnimationEvents[0].OnDropItem = Drop;
        ListenToHits(OnHit);
        FillHp(1);
        IsSyncData = true;
    }

    public override void Setup()
    {
        // Opened while this player was still on the way back: no animation has run.
        if (owesDrop) Drop();
        if (IsOpened) SceneObject.SetActive(false);
    }

    public void Open() => Decide(State.OPEN);

    /// <summary>Another player has opened the box; this one drops the own share.</summary>
    public void OnHitFromMultiSync()
    {
        (isSyncDrop, owesDrop) = (false, true);
        Open();
        // The party has gone on, and no lid moves. For who is on the way back, the box waits until its field is built.
        if (!IsActiveAndEnabled && Hud.Status is Status.BATTLE or Status.BATTLEFIELD_TRANSITION) Drop();
    }

    public void OnEndOfOpenAnimation()
    {
        IsDestroyed = true;
        ChangeHp(-Parameter.Hp);
        SceneObject.SetActive(false);
        OnDestroyed();
    }

    /// <summary>Until the room has heard of it, the box is closed for all others. Who returns then hears of it with them.</summary>
    public override SyncGimmickData GetSyncData() =>
        new() { uniqueId = UniqueId, gimmickStatus = (int)(isSyncDrop ? State.CLOSE : CurrentState) };

    public override void Restore(SyncGimmickData gimmickData)
    {
        var state = StateOf(gimmickData.gimmickStatus) ?? CurrentState;
        if (IsOpened && state == State.CLOSE)
        {
            // Opened while nobody heard this client. They open it now.
            StageSynchroManager.Instance.SendDropItemObjectData(UniqueId);
            return;
        }
        CurrentState = state;
        if (IsOpened && !IsDestroyed) OnEndOfOpenAnimation();
    }

    protected override void OnEnabled()
    {
        // Showing a group shows its boxes too: one that has been emptied must not drop again.
        if (IsDestroyed) SceneObject.SetActive(false);
        else base.OnEnabled();
    }

    /// <summary>The party goes on before the lid is up.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if ((isSyncDrop || owesDrop) && Hud.Status is Status.BATTLEFIELD_TRANSITION) Drop();
    }

    protected override string TriggerOf(State state) => state == State.OPEN ? "Open" : "Close";

    protected override void OnAnimationEnd(Animator animator)
    {
        if (IsInState(animator, "Open", AnimatorController.BaseLayer, 0)) OnEndOfOpenAnimation();
    }

    private void OnHit(BattleHitSender hit)
    {
        if (!CountsHere(hit) || IsOpened) return;
        isSyncDrop = true;
        Open();
    }

    private void Drop()
    {
        owesDrop = false;
        if (StageManager.Instance.DropItemManager is not { } drops) return;
        if (gimmickData.dropItemProbabilityData is [var first, ..])
            drops.ProcessDropItemProbabilityData(first, Transform.Position, UniqueId, isSyncDrop);
        else if (isSyncDrop && StageManager.IsMulti) StageSynchroManager.Instance.SendDropItemObjectData(UniqueId);
        if (gimmickData.consumableDropItemDataList.Count > 0)
            drops.ProcessConsumableDropItemData(gimmickData.consumableDropItemDataList, Transform.Position, UniqueId);
        isSyncDrop = false;
    }
}
