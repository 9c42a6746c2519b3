namespace ONYR.UI.Utility.Battle;

// Its side of attacks and of the special move, and the effects and tints that these put on it.
public abstract partial class BattleCharacterController
{
    /// <summary>An effect that an action has put on the character.</summary>
    public sealed class ActionEffectData
    {
        public int createID;

        /// <summary>None while it is being loaded.</summary>
        public BattleEffectController? effect;
        public bool isReady;

        /// <summary>A stop that was asked for while it was being loaded.</summary>
        internal (bool IsFadeOut, float FadeTime)? pendingStop;
    }

    /// <summary>The attacks that have begun and not yet come to their end.</summary>
    protected readonly List<BattleAttackController> activeAttackControllerList = [];
    private readonly List<ActionEffectData> actionEffectList = [];

    /// <summary>The tints of its status effects, oldest first.</summary>
    private readonly List<Colour> stateColorList = [];
    private int lastActionEffectId, mysteryLoopEffectCreateId;
    private Colour defaultBodyColor;

    /// <summary>Its special gauge may change; a stage can forbid that.</summary>
    public bool IsMysteryUpdate { get; set; }

    /// <summary>The tint that an attack has asked for. It covers that of the status effects.</summary>
    public Colour BodyColor { get; set; }
    public Colour StateColor { get; set; }

    /// <summary>Says whether an attack may begin; units and enemies then start it.</summary>
    public virtual bool Attack(int attackID)
    {
        if (IsBusy) return false;
        isGuard = false;
        return true;
    }

    /// <summary>An attack has come to its end. With the last one the character stops attacking.</summary>
    public virtual void StandbyAttack(BattleAttackController attackController)
    {
        activeAttackControllerList.Remove(attackController);
        if (activeAttackControllerList.Count == 0) SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, false);
    }

    public virtual int ConvertAttackId(int id) => id;
    public virtual IAttackData? GetAttackData(int attackId) => null;

    /// <summary>Changes all shots of one attack. False when it has no such attack.</summary>
    public virtual bool SetCustomAttackSetting(int attackId, OccurObjectAdditionSetting? occurObjectAdditionSetting, bool isSynchro = false)
    {
        if (GetAttackData(attackId)?.AttackController is not BattleAttackController attack) return false;
        foreach (var setting in attack.AttackSettingList)
            if (setting.GetOccurObjectOption() is OccurObjectOption option) option.AdditionSetting = occurObjectAdditionSetting;
        return true;
    }

    // The special move

    public bool IsMysteryGaugeMax() => Parameter.MysteryGauge == Parameter.MaxMysteryGauge;

    public virtual void UpdateMysteryGauge(int amount)
    {
        if (amount == 0 || !IsMysteryUpdate) return;
        Parameter.MysteryGauge += amount;
        ChangeMysteryGaugeEvent?.Invoke(Parameter);
    }

    /// <summary>Begins the special move. False when it can't just now.</summary>
    /// <param name="amount">What it takes from the gauge; -1 for all.</param>
    public virtual bool MysteryAttack(int amount = -1, bool isSynchro = false)
    {
        if (!MysteryData.Exists() || !IsMysteryUpdate) return false;
        if (isSynchro) rigidFromDamageType = RigidFromDamageType.NONE;
        else if (IsMysteryAttack || IsDead || IsRigidFromDamage || CharacterState.IsPlayStateAnim || IsDown || IsKnockBack) return false;

        SkeletalController.ChangeCharacterActive(true);
        ResetAnimationSpeed();
        IsDamage = IsDodgeMotion = isGuard = IsCounter = IsPerfectCounter = IsAutoMove = IsCancelOccurObject = false;
        StopActionEffectAll();
        if (!isSynchro) UpdateMysteryGauge(amount == -1 ? -Parameter.MaxMysteryGauge : -amount);
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, false);
        SkeletalController.SetAnimatorBool(ActionTrigger.MYSTERY_ATTACK, true);
        MysteryData.SetAnimatorTrigger(ActionTrigger.MYSTERY_ATTACK);
        ShowEffect(MysteryData.GetStartEffectName(), TurnToCamera());
        if (MysteryData.GetLoopEffectName() is { Length: > 0 } loop) mysteryLoopEffectCreateId = PlayActionEffect(loop);
        MysteryAttackStartEvent?.Invoke();
        return true;
    }

    public virtual void MysteryAttackEnd()
    {
        StopActionEffect(mysteryLoopEffectCreateId);
        MysteryAttackEndEvent?.Invoke();
    }

    // Effects of actions: they end with the action at the latest.

    /// <summary>Gives the id by which the effect can be stopped; no id comes twice.</summary>
    public int PlayActionEffect(string effectName)
    {
        var data = new ActionEffectData { createID = ++lastActionEffectId };
        if (EffectGenerator.Validation()) EffectGenerator.Instance.StartRoutine(SetupPlayActionEffect(data, effectName));
        return data.createID;
    }

    public void StopActionEffect(int createID, bool isFadeOut = false, float fadeTime = 1)
    {
        if (actionEffectList.Find(data => data.createID == createID) is { } found) StopActionEffect(found, isFadeOut, fadeTime);
    }

    /// <summary>An effect that is still being loaded stops as soon as it is there.</summary>
    public void StopActionEffect(ActionEffectData data, bool isFadeOut = false, float fadeTime = 1)
    {
        if (!data.isReady) data.pendingStop = (isFadeOut, fadeTime);
        else if (!data.effect.Exists() || !data.effect.SceneObject.ActiveInHierarchy) actionEffectList.Remove(data);
        else if (isFadeOut) data.effect.FadeOutAll(fadeTime);
        else data.effect.StopEffect();
    }

    public void StopActionEffectAll()
    {
        for (var i = actionEffectList.Count - 1; i >= 0; i--) StopActionEffect(actionEffectList[i]);
    }

    public void RemoveActionEffect(BattleEffectController effect)
    {
        if (actionEffectList.Find(data => data.effect == effect) is { } found) actionEffectList.Remove(found);
    }

    // Tints

    public void SetBodyColor(Colour color)
    {
        BodyColor = color;
        OnyrSkeletalUtility.SetSkeletalAnimationColor(SkeletalController.SkeletonAnimation, color);
    }

    public void ResetBodyColor()
    {
        BodyColor = defaultBodyColor;
        ShowStateColor();
    }

    public void SetStateColor(StateConsts.CharacterState state)
    {
        var colour = ColourOf(state);
        if (colour == defaultBodyColor || stateColorList.Contains(colour)) return;
        stateColorList.Add(StateColor = colour);
        ShowStateColor();
    }

    /// <summary>The tint of the status effect before it shows again.</summary>
    public void ResetStateColor(StateConsts.CharacterState state)
    {
        if (!stateColorList.Remove(ColourOf(state))) return;
        StateColor = stateColorList.Count > 0 ? stateColorList[^1] : defaultBodyColor;
        ShowStateColor();
    }

    /// <summary>Plays an effect on it that ends by itself.</summary>
    protected void ShowEffect(string effectName, Quaternion? rotation = null)
    {
        if (effectName.Length > 0 && EffectGenerator.Validation())
            EffectGenerator.Instance.GetEffectToCharacter(effectName, this, rotation);
    }

    private Colour ColourOf(StateConsts.CharacterState state) =>
        BattleCharacterStateSetting.Validation()
            ? BattleCharacterStateSetting.Instance.GetSkeletalCharaStateColor(state) : defaultBodyColor;

    private void ShowStateColor()
    {
        if (BodyColor == defaultBodyColor) OnyrSkeletalUtility.SetSkeletalAnimationColor(SkeletalController.SkeletonAnimation, StateColor);
    }

    private Quaternion? TurnToCamera() =>
        ONYR.Engine.Camera.Main is Camera camera ? MathHelper.GetRotateFromVectors(Transform.Position, camera.Transform.Position) : null;

    private IEnumerator SetupPlayActionEffect(ActionEffectData data, string effectName)
    {
        actionEffectList.Add(data);
        try
        {
            yield return EffectGenerator.Instance.GetEffectToCharacterAsync(effectName, this, null, made => data.effect = made);
            if (!data.effect.Exists()) yield break;
            data.effect.StopEvent = RemoveActionEffect;
            data.isReady = true;
            if (data.pendingStop is { } stop) StopActionEffect(data, stop.IsFadeOut, stop.FadeTime);
        }
        finally
        {
            if (!data.isReady) actionEffectList.Remove(data);
        }
    }
}
