/*
 * Methods are called by the Deliver of the matching message. Those for switches and for the stage
 * first ask whether the manager is there; those for gimmicks look up the controller by id and
 * class, and Tell applies the change if it exists. Nothing is kept for later: a message that comes
 * before its manager or gimmick is ready has no effect.
 */
namespace ONYR.Battle.Stage;

// Applies what the others tell of the stage. A message whose id names no gimmick of its kind is dropped.
public sealed partial class StageSynchroManager
{
    public void SetLinkSwitchData(GetLinkSwitchData data)
    {
        // Has to come before Instance is used, since a message can arrive while there is no switch
        // manager.
        if (!LinkSwitchManager.Validation()) return;
        // With isSendRPC false the switch changes here only; otherwise each receiver would
        // announce the change again and the message would go round the room.
        if (data.IsOn) LinkSwitchManager.Instance.On(data.SwitchId, isSendRPC: false);
        else LinkSwitchManager.Instance.Off(data.SwitchId, isSendRPC: false);
    }

    /// <summary>A member reports only its own steps.</summary>
    public void SetColliderTriggerEnterData(GetColliderTriggerEnterData data, RpcMessageInfo info)
    {
        // If member 3 sends ObjectId 5, the step is dropped, so nobody can set off a trigger in
        // another's name.
        if (data.ObjectId != info.Sender.ID || !StageManager.Validation()) return;
        StageManager.Instance.ColliderTriggerEnter((TriggerEnterObjectType)data.ObjectType, data.ObjectId, data.ColliderId);
        Debug.Log("他クライアント：トリガーエンター情報を受信しました．");
    }

    public void SetHateResetData(GetHateResetData data)
    {
        // The flag marks the reset as one that came from another member, not one begun here.
        if (StageManager.Validation()) StageManager.Instance.ResetHateByBattleFieldIndex(data.BattleFieldIndex, isSynchro: true);
    }

    public void SetDropItemObjectData(GetDropItemObjectData data)
    {
        if (StageManager.Validation()) StageManager.Instance.SetDropItemObjectUniqueId(data.UniqueId);
    }

    public void SetBigCannonDamageData(GetBigCannonDamageData data) =>
        Tell(GetGimmickObject<BigCannonGimmickController>(data.UniqueId), gimmick => gimmick.ReceiveDamage(data.Damage));

    public void SetActionGimmickDamageData(GetActionGimmickDamageData data) =>
        Tell(GetGimmickObject<ActionGimmickController>(data.UniqueId), gimmick => gimmick.ReceiveDamage(data.Damage));

    public void SetInstructedGimmickDamageData(GetInstructedGimmickDamageData data)
    {
        // Nobody can strike a floor.
        if (data.TypeId != (int)InstructedGimmickType.FLOOR_INSTRUCTED)
            Tell(Instructed(data.UniqueId, data.TypeId), gimmick => gimmick.ReceiveDamage(data.Damage));
    }

    public void SetChangeActionGimmickStageData(GetChangeActionGimmickStageData data) =>
        Tell(GetGimmickObject<ActionGimmickController>(data.UniqueId), gimmick => gimmick.ChangeState(data.StateId));

    public void SetChangeFanGimmickStageData(GetChangeFanGimmickStageData data) =>
        Tell(GetGimmickObject<FanGimmickController>(data.UniqueId), gimmick => gimmick.ChangeState(data.StateId));

    public void SetGimmickChangeStateData(GetGimmickChangeStateData data) =>
        Tell(GetGimmickObject<WallGimmickController>(data.UniqueId), gimmick => gimmick.ChangeState(data.StateId));

    /// <summary>
    /// Has no exception for floors, unlike the damage method above, because their state does
    /// change.
    /// </summary>
    public void SetChangeInstructedGimmickStageData(GetChangeInstructedGimmickStageData data) =>
        Tell(Instructed(data.UniqueId, data.TypeId), gimmick => gimmick.ChangeState(data.StateId));

    /// <summary>
    /// Takes the result of a lookup, which may be null, so callers need no check of their own. T
    /// keeps the controller's own class, and the action can call its methods without a cast.
    /// </summary>
    private static void Tell<T>(T? gimmick, Action<T> apply) where T : GimmickControllerBase
    {
        if (gimmick.Exists()) apply(gimmick);
    }

    /// <summary>
    /// The cast takes any number, even one that the enum does not name. Such a type ends in the
    /// last case as null, and Tell then does nothing, so an unknown type is ignored and does not
    /// throw.
    /// </summary>
    private static InstructedGimmickControllerBase? Instructed(int uniqueId, int typeId) => (InstructedGimmickType)typeId switch
    {
        InstructedGimmickType.FIELD_BUFF => GetGimmickObject<FieldBuffGimmickController>(uniqueId),
        InstructedGimmickType.WALL_INSTRUCTED => GetGimmickObject<WallInstructedGimmickController>(uniqueId),
        InstructedGimmickType.FLOOR_INSTRUCTED => GetGimmickObject<FloorInstructedGimmickController>(uniqueId),
        _ => null,
    };
}
