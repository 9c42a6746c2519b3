using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Battle.Combat;

/// <summary>
/// One kind of status effect on one character: its timer, the endurance against it, and what is shown when it starts and ends.
/// </summary>
public abstract partial class CharacterStateBase : IStateBase
{
    private const float COEFFICIENT_VALUE = 100;

    protected BattleCharacterController charaController = null!;

    private float countIntervalTime, intervalTime;
    private CharaStateEffectData? stateEffectData;
    private CharaStateEffectNameSetting? stateEffectNameSetting;

    public event Action<CharacterStateBase>? OnActiveStateEvent;

    /// <summary>Nobody listens at present.</summary>
    public event Action<CharacterStateBase>? OnIntervalStateEvent;

    /// <summary>Raised in each frame in which the timer advances; true in the last five seconds.</summary>
    public event Action<CharacterStateBase, bool>? OnIconFlashStateEvent;
    public event Action<CharacterStateBase>? OnDeactiveStateEvent;

    public bool IsStateActive { get; private set; }
    public bool IsTimerActive { get; private set; }
    public CharacterState StateType { get; private set; }
    public float TotalStateTime { get; private set; }
    public float CountStateTime { get; private set; }
    public float TimeLeft => TotalStateTime - CountStateTime;
    public int PotencyValue { get; private set; }
    public float PotencyPercentage { get; private set; }
    public float ReduceEnduranceTotalValue { get; private set; }
    public float AdditionalProbability { get; private set; }

    public float Endurance { get; set; }
    public float MaxEndurance { get; set; }
    public float InitEndurance { get; set; }

    /// <summary>Grows each time the endurance breaks.</summary>
    public float EnduranceRatio { get; set; } = 1;

    /// <summary>The percent of the wear that the owner's abilities ward off.</summary>
    public float AbilityEnduranceReduceDown { get; private set; }

    /// <summary>It has been applied or worn at least once.</summary>
    public bool IsUsedState { get; set; }

    /// <summary>
    /// An enemy's snapshot carries it also while it is not active, for its worn endurance. INVINCIBLE has none; the
    /// snapshot's format has it all the same.
    /// </summary>
    public bool IsEnduranceTypeState { get; set; }

    /// <summary>It stands for an UP and a DOWN type, one at a time.</summary>
    public bool IsUpDownTypeState { get; set; }

    private static BattleCharacterStateSetting? Setting => BattleCharacterStateSetting.Instance;

    private static bool IsTimeRunning => !BigBattleManager.Validation() || BigBattleManager.Instance.bigBattleStatus
        is BigBattleManager.BigBattleStatus.BATTLE or BigBattleManager.BigBattleStatus.WIN or BigBattleManager.BigBattleStatus.LOSE;

    private bool HasAnimation => Setting.Exists() && Setting.GetCharaStateAnimData(StateType) is not null;

    /// <summary>The abilities that soften all bad states don't help against COERCION.</summary>
    public static bool CheckMultiBadStatusState(CharacterState state) => state.IsBadState() && state != COERCION;

    /// <summary>The abilities that soften debuffs only help against the first nine.</summary>
    public static bool CheckMultiDebuffState(CharacterState state) => state.IsDebuff() && state <= DARK_ATTRIBUTE_DOWN;

    public static bool JudgementAdditionalProbability(int value) => RandomRange.Int(0, 100) < value;

    public void SetUp(CharacterState stateType, int enduranceValue, BattleCharacterController controller)
    {
        (StateType, charaController, EnduranceRatio) = (stateType, controller, 1);
        InitEndurance = MaxEndurance = Endurance = enduranceValue;
        SetUpAbilityData();
    }

    public void SetStateData(StateObject? stateObject)
    {
        if (stateObject is null) return;
        intervalTime = Setting.Exists() ? Setting.GetCharaStateIntervalTime(stateObject.StateType) : 0;
        (StateType, TotalStateTime) = (stateObject.StateType, stateObject.TotalStateTime);
        (PotencyValue, PotencyPercentage) = (stateObject.PotencyValue, stateObject.PotencyPercentage);
        (ReduceEnduranceTotalValue, AdditionalProbability) = (stateObject.ReduceEnduranceValue, stateObject.AdditionalProbability);
        SetUpAbilityData();
    }

    public bool GetStateActive(CharacterState stateType) => IsStateActive && StateType == stateType;

    /// <summary>False when the kind declines it. The action runs just before it starts.</summary>
    public virtual bool AddState(StateObject stateObject, Action? action = null)
    {
        if (!DecisionAddState(stateObject, action)) return false;
        Begin(stateObject, action);
        return true;
    }

    /// <summary>Starts it without asking; a running one starts anew with these values.</summary>
    public void Begin(StateObject stateObject, Action? action = null)
    {
        ResetStateTimer();
        SetStateData(stateObject);
        action?.Invoke();
        OnStartStateAction();
    }

    /// <summary>Takes over what another client has decided about it.</summary>
    public abstract void Follow(StateObject told, Action? action);

    /// <summary>Whether the kind takes it on. No kind asks for the action at present.</summary>
    public abstract bool DecisionAddState(StateObject stateObject, Action? action);

    /// <summary>Wears the endurance down. True when it breaks, or when there is none.</summary>
    public bool ReduceEndurance(StateObject? stateObject)
    {
        if (stateObject is null) return false;
        if (MaxEndurance == 0) return true;
        return !IsStateActive && Endurance > 0 && BreakEndurance(stateObject);
    }

    public void UpdateEndurance() =>
        MaxEndurance = Endurance = Math.Clamp(InitEndurance * EnduranceRatio, 0, LevelDefine.STATE_MAX_ENDURANCE);

    public void OnActiveState() => IsStateActive = IsUsedState = IsTimerActive = true;
    public void StopStateTimer() => IsTimerActive = false;
    public void ResetStateTimer() => CountStateTime = countIntervalTime = 0;

    public void OnStartStateAction()
    {
        OnActiveState();
        var holder = charaController.CharacterState;
        stateEffectData = Setting.Exists() ? Setting.GetCharaStateEffectData(StateType) : null;
        // A type without a record goes on with the effects of the one before.
        if (stateEffectData is not null)
            stateEffectNameSetting = stateEffectData.effectNameSettingList.Find(names => names.effectSizeType == holder.EffectSizeType);
        Show(stateEffectNameSetting?.startEffectName);
        if (stateEffectNameSetting is { loopEffectName: { Length: > 0 } loop } && !holder.CheckStateEffectPlaying(StateType))
            holder.PlayStateEffect(StateType, loop, charaController);
        if (HasAnimation) holder.PlayStartStateAnim(StateType);
        charaController.SetStateColor(StateType);
        OnActiveStateAction();
    }

    /// <summary>Once a frame.</summary>
    public virtual void UpdateStateTimer()
    {
        if (!IsStateActive || !IsTimerActive) return;
        if (charaController.IsDead || CountStateTime >= TotalStateTime)
        {
            StopStateTimer();
            ResetStateTimer();
            OnDeactiveStateAction();
            return;
        }
        if (!IsTimeRunning) return;
        OnIconFlashStateEvent?.Invoke(this, CountStateTime >= TotalStateTime - LevelDefine.START_FLASH_TIME_STATE_ICON);
        if (intervalTime > 0 && countIntervalTime > intervalTime)
        {
            countIntervalTime = 0;
            OnIntervalAction();
        }
        CountStateTime += Clock.Delta;
        countIntervalTime += Clock.Delta;
    }

    public virtual void OnActiveStateAction() => OnActiveStateEvent?.Invoke(this);

    public virtual void OnIntervalAction()
    {
        OnIntervalStateEvent?.Invoke(this);
        Show(stateEffectNameSetting?.cycleEffectName);
    }

    /// <summary>Ends it. A kind undoes its own work before it calls this.</summary>
    public virtual void OnDeactiveStateAction()
    {
        OnDeactiveStateEvent?.Invoke(this);
        Final();
    }

    /// <summary>The endurance and how it has grown outlast this.</summary>
    public void Final()
    {
        var holder = charaController.CharacterState;
        Show(stateEffectNameSetting?.endEffectName);
        if (stateEffectData is not null && stateEffectNameSetting is { loopEffectName.Length: > 0 })
            holder.StopStateEffect(StateType, stateEffectData.loopEffectFadeTime);
        if (HasAnimation) holder.PlayEndStateAnim();
        charaController.ResetStateColor(StateType);
        IsStateActive = IsTimerActive = false;
        SetStateData(new() { StateType = IsUpDownTypeState ? NONE : StateType });
        ResetStateTimer();
    }

    protected void WearEndurance(StateObject stateObject, float rest)
    {
        if (!IsUsedState) SetStateData(stateObject);
        IsUsedState = true;
        var wear = stateObject.ReduceEnduranceValue * (1 - AbilityEnduranceReduceDown / COEFFICIENT_VALUE);
        Endurance = Math.Max(Endurance - wear, rest);
        ReduceEnduranceTotalValue = MaxEndurance - Endurance;
    }

    /// <summary>False while some is left.</summary>
    protected bool BreakEndurance(StateObject stateObject)
    {
        WearEndurance(stateObject, rest: 0);
        if (Endurance > 0) return false;
        EnduranceRatio *= LevelDefine.ENDURANCE_RESISTANCE_VALUE;
        UpdateEndurance();
        return true;
    }

    private void Show(string? effectName)
    {
        if (!string.IsNullOrEmpty(effectName)) charaController.CharacterState.Announce(effectName);
    }

    private void SetUpAbilityData()
    {
        AbilityEnduranceReduceDown = 0;
        foreach (var ability in charaController.AbilityDataList ?? [])
        {
            if (ability is null) Debug.LogWarning("アビリティデータが存在しません");
            else if ((AbilityTypeKind)ability.type == AbilityTypeKind.RESIST_ALL_STATUS_AILMENT && CheckMultiBadStatusState(StateType)
                || (AbilityTypeKind)ability.type == AbilityTypeKind.RESIST_DEBUFF && CheckMultiDebuffState(StateType))
                AbilityEnduranceReduceDown += ability.effect_value1;
        }
    }
}
