/*
 * Carries an instructed gimmick from its record to its first state, and in and out of snapshots.
 * InitIndividual fills the parameters and leaves Setup for the record's start state. Later orders
 * change the state through the callback handed to the base class.
 */
namespace ONYR.Battle.Field;

/// <summary>What the kinds of instructed gimmick share: switched on they start, switched off they halt, and snapshots hold them.</summary>
public abstract class InstructedGimmick<TData> : InstructedGimmickControllerBase where TData : InstructedGimmickDataBase
{
    public override ObjectDataBase? objectBaseData
    {
        get => gimmickData;
        // A record of another type becomes null here instead of throwing.
        set => gimmickData = (value as TData)!;
    }

    protected TData Record => (TData)gimmickData;

    public override void Init()
    {
        base.Init();
        IsSyncData = true;
    }

    // The change of state takes the place of the caller's callback. Nobody gives one at present.

    public override void InstructedActive(bool playEffect, Action? callback = null) =>
        base.InstructedActive(playEffect, () => ChangeState(InstructedAnimGimmickState.Activation));

    public override void InstructedInactive(bool playEffect, Action? callback = null) =>
        base.InstructedInactive(playEffect, () => ChangeState(InstructedAnimGimmickState.Halt));

    public override SyncGimmickData GetSyncData() =>
        new(UniqueId, (int)CurrentState, (int)CurrentInstructedGimmickState, Parameter.Exists() ? Parameter.Hp : 0);

    public override void Restore(SyncGimmickData gimmickData)
    {
        // ChangeHp takes a difference: a snapshot of 30 against 100 now gives -70.
        if (Parameter.Exists()) ChangeHp(gimmickData.hp - Parameter.Hp);
        Instruct((InstructedGimmickState)gimmickData.instructedStatus);
        ChangeState(gimmickData.gimmickStatus);
    }

    protected override void InitIndividual()
    {
        base.InitIndividual();
        if (IsUseParameter)
        {
            FillHp(Record.gimmickStatus.gimmickHp);
            Parameter.Defense = Record.gimmickStatus.gimmickDefense;
            Parameter.Offense = Record.gimmickStatus.gimmickOffense;
        }
        // A state that was set before this point is kept, and only the parameters above are filled
        // anew.
        if (CurrentState != InstructedAnimGimmickState.Setup) return;
        InitSetupInstructedGimmick(Record);
        ChangeState(Record.instructedStartState);
    }
}
