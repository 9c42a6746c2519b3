namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Performs one attack of a character. The attack is a clip of the animator beside it, and the clip's calls are this class's
/// callable methods: they switch hits on and off, move the character, warn and shoot.
/// </summary>
public partial class BattleAttackController : CharacterAnimatorEventController
{
    protected int currAttackIndex;

    /// <summary>Takes the place of the character's facing for hits, warnings and shots.</summary>
    private Vector2? customAttackAngle;

    /// <summary>Aims at the friend that the player has chosen.</summary>
    [Authored] public bool IsTargetFriend { get; set; }

    /// <summary>The body's movements that events name by their index.</summary>
    [Authored] public List<string> AnimNameList { get; set; } = [];
    [Authored] public List<AttackSetting> AttackSettingList { get; set; } = [];
    public int CurrAttackIndex => currAttackIndex;
    public BattleCharacterController? CharaController { get; set; }
    public IAttackData? AttackData { get; set; }

    /// <summary>Another skill may cut the attack short now.</summary>
    public bool CanAttackCancel { get; set; }

    /// <summary>Assigning copies the values.</summary>
    [AllowNull] public StepMoveSetting StepMoveSetting { get; set => field.Set(value); } = new();

    /// <summary>Assigning copies the values.</summary>
    [AllowNull] public CallEventSetting CallEventSetting { get; set => field.Set(value); } = new();

    /// <summary>Events do nothing while there is none.</summary>
    [MemberNotNullWhen(true, nameof(CharaController))]
    protected bool HasCharacter => CharaController.Exists();

    public virtual void Setup(BattleCharacterController character, IAttackData attackData)
    {
        (CharaController, characterController, AttackData) = (character, character, attackData);
        foreach (var sender in GetComponentsInChildren<BattleHitSender>(includeInactive: true))
        {
            sender.SetupCharaController(character);
            sender.SetupAttackData(attackData);
        }
        foreach (var setting in AttackSettingList) setting.Setup();
    }

    public void InactiveHitObject()
    {
        foreach (var setting in AttackSettingList) setting.InactiveHitObject();
    }

    /// <summary>The attack is over.</summary>
    public virtual void StandbyEvent()
    {
        SetAnimatorBool(ActionTrigger.ATTACK, false);
        Release();
    }

    public virtual void PlaySkeletalAnimEvent(string playStatus) => PlayAnimation(playStatus, force: false);
    public virtual void PlayForceSkeletalAnimEvent(string playStatus) => PlayAnimation(playStatus, force: true);

    [Callable] public void Standby() => StandbyEvent();
    [Callable] public void SetAttackIndex(int index) => currAttackIndex = index;
    [Callable] public void PlaySkeletalAnim(string playStatus) => PlaySkeletalAnimEvent(playStatus);
    [Callable] public void PlayForceSkeletalAnim(string playStatus) => PlayForceSkeletalAnimEvent(playStatus);
    [Callable] public void AttackCancelOn() => CanAttackCancel = true;
    [Callable] public void AttackCancelOff() => CanAttackCancel = false;
    [Callable] public void ColliderOn() => ColliderEnable(true);
    [Callable] public void ColliderOff() => ColliderEnable(false);
    [Callable] public void AttackAreaOn() => AttackAreaEnable(true);
    [Callable] public void AttackAreaOff() => AttackAreaEnable(false);

    public void ColliderEnable(bool on)
    {
        if (!HasCharacter || CurrentSetting() is not AttackSetting setting) return;
        var facing = CharaController.SkeletalController.CurrAngleType;
        if (setting.FindDirectionObject(facing) is not SceneObject hitObject)
        {
            Debug.LogError($"{Name}: {facing} の方向用の当たり判定オブジェクトが設定されていません。");
            return;
        }
        if (on) TurnToAttack(setting, CharaController);
        hitObject.SetActive(on);
    }

    public void AttackAreaEnable(bool on)
    {
        if (!HasCharacter || CurrentSetting() is not AttackSetting setting) return;
        if (!setting.EnableAttackAreaViewSetting) Debug.LogWarning(AttackAreaViewSetting.NotSetWarning);
        else if (!on) setting.StopAttackAreaViews();
        else
        {
            var rotation = LookAlong(WarningDirection(setting, CharaController));
            var place = CharaController.Transform.Position;
            AttackAreaView.StartAll(setting.AttackAreaViewList, setting.AttackAreaViewSetting, setting.OccurObjectOption, place, rotation);
        }
    }

    /// <summary>A cancelled attack is switched off before it reaches its Standby, and must not go on sliding or count as running.</summary>
    protected override void OnDisabled() => Release();

    /// <summary>Plays a movement from a table by the player's motion type. False when the table has none.</summary>
    protected static bool PlayByMotionType(BattlePlayerController? player, List<AttackAnimData> table, string playStatus, bool force)
    {
        if (!player.Exists()) return false;
        SkeletalCharacterController.GetPlayStatus(playStatus, out var index, out var startTime);
        if (index < 0 || index >= table.Count)
        {
            Debug.LogError("攻撃アニメ一覧の個数以上のインデックスは使用できません。");
            return false;
        }
        var name = table[index].GetAnimName(player.PlayerParameter.MotionTypeId);
        if (name.Length > 0) player.SkeletalController.PlayWithAngleTypeFromName(name, startTime, force);
        return name.Length > 0;
    }

    /// <summary>An entry of a common setting's list; id 0 stands for no effect.</summary>
    protected static string CommonEffect(int id, List<string>? names, string noSetting, string noEntry)
    {
        if (id <= 0) return "";
        if (id < names?.Count) return names[id];
        Debug.LogError(names is null ? noSetting : noEntry);
        return "";
    }

    private void Release()
    {
        (currAttackIndex, CanAttackCancel, customAttackAngle) = (0, false, null);
        playEffectDataList.Clear();
        StopConstantMove();
        if (HasCharacter && CharaController.SkeletalController.Exists()) CharaController.StandbyAttack(this);
    }

    private void PlayAnimation(string playStatus, bool force)
    {
        SkeletalCharacterController.GetPlayStatus(playStatus, out var index, out var startTime);
        if (index < 0 || index >= AnimNameList.Count) Debug.LogError("アニメーション名一覧の個数以上のインデックスは使用できません。");
        else if (HasCharacter) CharaController.SkeletalController.PlayWithAngleTypeFromName(AnimNameList[index], startTime, force);
        CanAttackCancel = false;
    }

    private AttackSetting? CurrentSetting()
    {
        if (currAttackIndex >= 0 && currAttackIndex < AttackSettingList.Count) return AttackSettingList[currAttackIndex];
        Debug.LogError("currAttackIndexが攻撃設定一覧の数を超えています。");
        return null;
    }

    /// <summary>Bodies are drawn in four directions only, but a hit goes exactly where its attack aims.</summary>
    private void TurnToAttack(AttackSetting setting, BattleCharacterController character)
    {
        if (setting.attackType == AttackSetting.AttackType.NoDirection)
            setting.Transform.Rotation = LookAlong(customAttackAngle ?? character.CurrAngle);
    }

    private Vector2 WarningDirection(AttackSetting setting, BattleCharacterController character)
    {
        if (customAttackAngle is { } custom) return custom;
        var facing = character.SkeletalController.CurrAngleType;
        var isFixed = setting.attackType != AttackSetting.AttackType.NoDirection
            && setting.FindDirectionObject(facing) is SceneObject hitObject && !hitObject.Transform.Rotation.IsIdentity;
        return isFixed ? SkeletalCharacterController.GetAngleFromAroundType(facing) : character.CurrAngle;
    }

    private static Quaternion LookAlong(Vector2 direction) => Maths.LookRotation(new Vector3(direction.X, 0, direction.Y));
}
