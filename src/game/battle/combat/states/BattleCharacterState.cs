using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Battle.Combat;

/// <summary>A character's status effects: one object of each kind, what keeps them away, and their part of a raid's snapshot.</summary>
public sealed partial class BattleCharacterState : ComponentBase
{
    private const int Attributes = 5;

    private readonly List<CharacterStateBase> stateUpdateTimerList = [];
    private BattleCharacterController? charaController;

    /// <summary>Which size of effects suits the character.</summary>
    [Authored, StateEffectSizeType] public int EffectSizeType { get; set; }

    /// <summary>An UP type and its DOWN type share one object.</summary>
    public OrderedDictionary<CharacterState, CharacterStateBase> StateObjectDict { get; } = [];

    public void Setup(EnduranceObject endurance, BattleCharacterController character)
    {
        StateObjectDict.Clear();
        stateUpdateTimerList.Clear();
        charaController = character;
        Add(new Paralysis { IsEnduranceTypeState = true }, PARALYSIS, endurance.EnduranceParalysis);
        Add(new Poison { IsEnduranceTypeState = true }, POISON, endurance.EndurancePoison);
        Add(new Burn { IsEnduranceTypeState = true }, BURN, endurance.EnduranceBurn);
        Add(new Freeze { IsEnduranceTypeState = true }, FREEZE, endurance.EnduranceFreeze);
        Add(new Darkness(), DARKNESS);
        Add(new Coercion(), COERCION, endurance.EnduranceCoercion);
        Add(new Stun(), STUN, endurance.EnduranceStun);
        Add(new Invincible { IsEnduranceTypeState = true }, INVINCIBLE);
        Add(new AutoRecovery(), AUTO_RECOVERY);
        Add(new OffenseState(), OFFENSE_UP);
        Add(new DefenseState(), DEFENSE_UP);
        Add(new SpiritualState(), SPIRITUAL_UP);
        Add(new MoveState(), MOVE_UP, endurance.EnduranceMoveState);
        Add(new FireAttributeState(), FIRE_ATTRIBUTE_UP);
        Add(new WaterAttributeState(), WATER_ATTRIBUTE_UP);
        Add(new WindAttributeState(), WIND_ATTRIBUTE_UP);
        Add(new LightAttributeState(), LIGHT_ATTRIBUTE_UP);
        Add(new DarkAttributeState(), DARK_ATTRIBUTE_UP);
        Add(new Anger(), ANGER);
        Add(new BarrierSubtraction(), BARRIER_SUBTRACTION);
        Add(new BarrierDivision(), BARRIER_DIVISION);
        Add(new BarrierDivisionEnemy(), BARRIER_DIVISION_ENEMY);
        Add(new ZoneOffense(), ZONE_OFFENSE_UP);
        for (var i = 0; i < Attributes; i++) Add(new AttributeOffense(), FIRE_ATTRIBUTE_OFFENSE_UP + i);
        for (var i = 0; i < Attributes; i++) Add(new AttributeBarrierDivision(), FIRE_ATTRIBUTE_BARRIER_DIVISION + i);
        Add(new Safety(), SAFETY);

        void Add(CharacterStateBase state, CharacterState type, int enduranceValue = 0)
        {
            var down = DownOf(type);
            StateObjectDict.Add(type, state);
            if (down != NONE) StateObjectDict.Add(down, state);
            stateUpdateTimerList.Add(state);
            state.IsUpDownTypeState = down != NONE;
            if (state is AttributeOffense offense) offense.SetUp(NONE, enduranceValue, character, type, down);
            else state.SetUp(NONE, enduranceValue, character);
        }
    }

    /// <summary>The object of a type while that very type is running.</summary>
    public CharacterStateBase? FindActive(CharacterState type) =>
        StateObjectDict.TryGetValue(type, out var state) && state.GetStateActive(type) ? state : null;

    public bool CheckActiveState(CharacterState type) => FindActive(type) is not null;

    /// <summary>True unless something blocked it, also when the kind itself declines. On request the other clients are told.</summary>
    public bool AddState(StateObject? stateObject, bool isSyncData)
    {
        if (stateObject is null || !charaController.Exists() || charaController.IsDead || !Offer(stateObject, out var tookHold))
            return false;
        if (isSyncData && StageManager.IsMulti && stateObject.StateType != NONE) Announce(stateObject, tookHold);
        return true;
    }

    /// <summary>
    /// Takes over what another client has decided: an attack that keeps effects away may still run here, and be over there.
    /// </summary>
    public void Follow(StateObject told)
    {
        if (charaController.Exists() && !charaController.IsDead && !CheckDizzyBlockState(told)
            && StateObjectDict.TryGetValue(told.StateType, out var state)) state.Follow(told, ClearingOf(told.StateType));
    }

    public bool CheckDizzyBlockState(StateObject stateObject) =>
        charaController is BattleEnemyController { IsDizzy: true } && stateObject.StateType is PARALYSIS or FREEZE;

    /// <summary>Ends one type or a group. The other clients are not told.</summary>
    public void InactiveState(CharacterState type)
    {
        if (type is BUFF_ALL) ClearAllBuffState();
        if (type is DEBUFF_ALL or DEBUFF_AND_BAD_STATE_ALL) ClearAllDebuffState();
        if (type is BAD_STATE_ALL or DEBUFF_AND_BAD_STATE_ALL) ClearAllBadStatusState();
        OnDiactiveStateAction(type);
    }

    public void InactiveAllState() => EndAll(static _ => true);
    public void ClearAllBuffState() => EndAll(StateConsts.IsBuff);
    public void ClearAllDebuffState() => EndAll(StateConsts.IsDebuff);
    public void ClearAllBadStatusState() => EndAll(StateConsts.IsBadState);

    public void ClearDebuffAndBadStatus()
    {
        ClearAllBadStatusState();
        ClearAllDebuffState();
    }

    /// <summary>Frees the character from what holds it.</summary>
    public void Release()
    {
        foreach (var state in stateUpdateTimerList)
            if (state.IsStateActive && state.StateType.IsHolding()) state.OnDeactiveStateAction();
        if (IsPlayStateAnim && !IsStateActionRestriction) StopStateAnim();
    }

    /// <summary>Only when that type is running: curing a DOWN must not take away the UP that shares its object.</summary>
    public void OnDiactiveStateAction(CharacterState type) => FindActive(type)?.OnDeactiveStateAction();

    /// <summary>A hit wakes the stunned.</summary>
    public void OnDamage() => OnDiactiveStateAction(STUN);

    /// <summary>
    /// What is running, and of an enemy also the endurance that is worn; those have no time left. What has an UP and a DOWN type stands
    /// there under both, and whoever takes it over starts it twice with the same values.
    /// </summary>
    public SyncStatusData[] GetSyncData() =>
    [
        .. StateObjectDict.Values
            .Where(state => state.IsStateActive
                || charaController is BattleEnemyController && state is { IsUsedState: true, IsEnduranceTypeState: true })
            .Select(state => new SyncStatusData
            {
                statusId = (int)state.StateType,
                stateTime = state.IsStateActive ? state.TimeLeft : 0,
                potencyValue = state.PotencyValue,
                potencyPercentage = state.PotencyPercentage,
                reduceEnduranceValue = state.ReduceEnduranceTotalValue,
                maxEndurance = state.MaxEndurance,
                enduranceRatio = state.EnduranceRatio,
                isUsedState = state.IsUsedState,
            }),
    ];

    /// <summary>What was running starts again for the time that it had left, without a new roll or endurance test.</summary>
    public void ReflectSyncData(SyncStatusData[]? records)
    {
        InactiveAllState();
        foreach (var record in records ?? [])
        {
            if (record is null || !StateObjectDict.TryGetValue((CharacterState)record.statusId, out var state)) continue;
            var stateObject = new StateObject
            {
                StateType = (CharacterState)record.statusId,
                TotalStateTime = Math.Max(record.stateTime, 0),
                PotencyValue = record.potencyValue,
                PotencyPercentage = record.potencyPercentage,
                ReduceEnduranceValue = record.reduceEnduranceValue,
                AdditionalProbability = STATE_SYNC_ADDITIONAL_PROBABILITY,
            };
            (state.MaxEndurance, state.Endurance) = (record.maxEndurance, record.maxEndurance);
            (state.EnduranceRatio, state.IsUsedState) = (record.enduranceRatio, record.isUsedState);
            if (record.stateTime > 0 && !charaController!.IsDead) state.Begin(stateObject);
            else if (state.IsEnduranceTypeState)
            {
                state.SetStateData(stateObject);
                // An endurance of 0 could never break again.
                if (record.reduceEnduranceValue < record.maxEndurance) state.Endurance -= record.reduceEnduranceValue;
            }
        }
    }

    protected override void Frame()
    {
        foreach (var state in stateUpdateTimerList) state.UpdateStateTimer();
        UpdateStateAnim();
    }

    private bool Offer(StateObject stateObject, out bool tookHold)
    {
        var type = stateObject.StateType;
        tookHold = false;
        if (CheckDizzyBlockState(stateObject))
        {
            Debug.Log("チャンスタイム中キャラなので状態異常付加をブロックしました：" + type);
            return false;
        }
        if (type.IsHarmful() && (IsInvincible || charaController!.IsInvincible || IsSafety)) return false;
        if (type.IsHolding() && IsStateActionRestriction) return false;
        if (StateObjectDict.TryGetValue(type, out var state))
            tookHold = state.AddState(stateObject, ClearingOf(type));
        return true;
    }

    private Action? ClearingOf(CharacterState type) => type is INVINCIBLE or SAFETY ? ClearDebuffAndBadStatus : null;

    /// <summary>
    /// The roll is made once, here, so the others get its result as a chance of all or nothing. A declined application is sent too: it
    /// wears endurance and ends an opposite state there as well. A player's message names no character, so only the user's own sends one.
    /// </summary>
    private void Announce(StateObject stateObject, bool tookHold)
    {
        if (charaController is BattlePlayerController { isUser: false }) return;
        Debug.Log($"状態異常付与の同期：{stateObject.StateType}");
        var decided = new StateObject(stateObject) { AdditionalProbability = tookHold ? STATE_SYNC_ADDITIONAL_PROBABILITY : 0 };
        if (charaController is BattleEnemyController enemy) BattleEnemySynchroManager.Instance.SendEnemyStateAddData(enemy, decided);
        else BattlePlayerSynchroManager.Instance.SendStateAddData(decided);
    }

    private CharacterStateBase? Running(CharacterState type) =>
        StateObjectDict.TryGetValue(type, out var state) && state.IsStateActive ? state : null;

    private void EndAll(Func<CharacterState, bool> isMeant)
    {
        foreach (var state in stateUpdateTimerList)
            if (state.IsStateActive && isMeant(state.StateType)) state.OnDeactiveStateAction();
    }
}
