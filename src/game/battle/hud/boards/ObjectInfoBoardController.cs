namespace ONYR.UI.Utility.Battle;

/// <summary>
/// The board over a character or gimmick: it follows the head, and shows the hit points for a while whenever they change.
/// </summary>
public sealed partial class ObjectInfoBoardController : ComponentBase
{
    /// <summary>The alpha from which the gauge fades, what it loses in a second, and for how many seconds it shows before.</summary>
    public const float FADEOUT_TIME = 1, FADEOUT_SPEED = 3, FADE_OUT_DELAY_TIME = 3;

    /// <summary>In layout units: what lies around the top of the user's head, and how fast a board moves out of its way.</summary>
    private const float FaceWidth = 100, FaceHeight = 110, GaugeHeight = 52, LiftPerSecond = 900;

    private readonly Subscriptions events = new();

    /// <summary>Seconds until the gauge begins to fade; none while no fade is due.</summary>
    private float? fadeDelay;

    private float fadeAlpha, emptyTime, lift;

    /// <summary>Holds all that can be seen; shown while the owner is.</summary>
    [Authored] private SceneObject RootObject { get; set; } = null!;

    [Authored] private DoubleGaugeController HpGaugeController { get; set; } = null!;

    /// <summary>The sprites of the hit point gauge, which fade together.</summary>
    [Authored] private UIWidget[] HpGaugeSprites { get; set; } = [];

    [Authored] private Label? NameLabel { get; set; }
    [Authored] private Sprite? AttributeIcon { get; set; }

    /// <summary>Stays over the player's own character, so that it is found in a crowd and behind a boss.</summary>
    [Authored] private SceneObject? UserMark { get; set; }

    /// <summary>No board hides its name at present.</summary>
    [Authored] private bool IsHiddenName { get; set; }
    [Authored] private float HideDelayTime { get; set; } = 1;

    /// <summary>The owner is one of these two. One that is set before the set-up stays.</summary>
    public BattleCharacterController? CharaInfo { get; set; }
    public GimmickControllerBase? GimmickInfo { get; set; }
    public Transform? TrackingTarget { get; set; }

    private float HpFill => HpGaugeController.UiFrontGaugeSprite.FillAmount;

    public static bool CheckEnemyInfoDisplayType(BattleEnemyController enemy) =>
        ((HitPointPlaces)enemy.EnemyParameter.DisplayInfoType).HasFlag(HitPointPlaces.OVERHEAD);

    /// <summary>Whether the name always shows. The others come with the gauge and fade with it.</summary>
    public static bool IsNameDisplay(BattleCharacterController? character) => character switch
    {
        BattlePlayerController player => !player.isUser && StageManager.IsMulti,
        BattleEnemyController enemy => enemy.enemyData.enemyClass != EnemyClass.LESSER,
        _ => false,
    };

    public void Setup(BattleCharacterController? characterController, Transform? trackingTarget)
    {
        if (!ObjectInfoBoardManager.Validation())
        {
            Debug.LogError("ObjectInfoBoardManagerの取得に失敗しました。");
            return;
        }
        if (!characterController.Exists()) return;
        var character = CharaInfo = CharaInfo.Exists() ? CharaInfo : characterController;
        if (character is BattleEnemyController hidden && !CheckEnemyInfoDisplayType(hidden))
        {
            IsActive = false;
            return;
        }
        character.ObjectInfoBoardController = this;
        events.Add(() => character.ChangeHpEvent += UpdateHp, () => character.ChangeHpEvent -= UpdateHp);
        events.Add(() => character.DamageStartEvent += MomentOfDamageReceived, () => character.DamageStartEvent -= MomentOfDamageReceived);
        if (character is BattlePlayerController player) Watch(player);
        else if (character is BattleEnemyController enemy) AddEnemyEvent(enemy);
        UserMark.SetShown(character is BattlePlayerController { isUser: true });
        TrackingTarget = trackingTarget;
        UpdateNameLabelAlpha(1);
        IsActive = true;
    }

    public void Setup(GimmickControllerBase? gimmick, Transform? trackingTarget)
    {
        if (!GimmickInfo.Exists()) GimmickInfo = gimmick;
        if (GimmickInfo is GimmickControllerBase owner)
        {
            owner.ObjectInfoBoardController = this;
            events.Add(() => owner.ChangeHpEvent += ChangeGimmickHp, () => owner.ChangeHpEvent -= ChangeGimmickHp);
            events.Add(() => owner.Destroyed += DestroyInfoBoard, () => owner.Destroyed -= DestroyInfoBoard);
        }
        TrackingTarget = trackingTarget;
        IsActive = true;
    }

    public void SetNameLabel(string name)
    {
        if (!NameLabel.Exists()) Debug.LogError("nameLabelが未設定です");
        NameLabel.Write(name);
        if (IsHiddenName) NameLabel.SetOpacity(0);
    }

    public void SetAttributeIcon(BattleEnemyController? enemy)
    {
        if (!AttributeIcon.Exists()) Debug.LogWarning("attributeIconオブジェクトがnullです。");
        else if (enemy.Exists())
            AttributeIcon.ShowPicture(ImageResourceSetting.Unit.GetUnitAttributeKindSpriteName((int)enemy.EnemyParameter.Attribute));
    }

    public void UpdateHp(IObjectParameter parameter)
    {
        var ratio = Hud.HpRatio(parameter);
        if (ratio == HpFill && !HpGaugeController.isProcessing || !SceneObject.ActiveInHierarchy) return;
        SetGaugeAlpha(1);
        if (RootObject.ActiveSelf) HpGaugeController.UpdateFillAmount(ratio);
        else HpGaugeController.SetDirectFillAmount(ratio, ratio);
        FadeOut(FADE_OUT_DELAY_TIME);
    }

    public void MomentOfDamageReceived(BattleCharacterController chara, int damage)
    {
        IsActive = true;
        UpdateNameLabelAlphaIsDisplay(1);
        if (chara is BattleEnemyController && !ShowsGauge) return;
        SetGaugeAlpha(1);
        AttributeIcon.SetOpacity(1);
    }

    public void ChangeGimmickHp(IObjectParameter parameter)
    {
        var wasHidden = !IsActive;
        IsActive = true;
        UpdateHp(parameter);
        // It was destroyed and stands again: the gauge comes only for a moment, when its time to fade is there.
        if (wasHidden) SetGaugeAlpha(0);
        else if (parameter.Hp < 1) IsActive = false;
    }

    public void DestroyInfoBoard(GimmickControllerBase gimmick)
    {
        if (ObjectInfoBoardManager.Validation()) ObjectInfoBoardManager.Instance.RemoveInfoBoard(gimmick.InstanceId);
    }

    private bool ShowsGauge => CharaInfo switch
    {
        BattleEnemyController enemy => CheckEnemyInfoDisplayType(enemy),
        BattlePlayerController => true,
        _ => GimmickInfo is GimmickControllerBase { IsShowInfoBoard: true },
    };

    protected override void AfterFrame()
    {
        Fade();
        Component? owner = CharaInfo.Exists() ? CharaInfo : GimmickInfo;
        RootObject.SetActive(owner.Exists() && owner.SceneObject.ActiveInHierarchy);
        if (!RootObject.ActiveSelf) return;
        if (TrackingTarget is { } head) Transform.Position = HudView.Instance.ToHud(head.Position);
        if (CharaInfo is BattleEnemyController && IsNameDisplay(CharaInfo) && Hud.User is BattlePlayerController user) MakeWayFor(user);
        if (HpFill != 0) UpdateNameLabelAlpha(1);
        emptyTime = HpFill == 0 && IsOwnerBeaten ? emptyTime + Clock.Delta : 0;
        if (emptyTime <= HideDelayTime) return;
        UpdateNameLabelAlpha(0);
        IsActive = false;
    }

    /// <summary>A boss's board would lie on the face of a user who stands behind it. It rises over the user's own gauge.</summary>
    private void MakeWayFor(BattlePlayerController user)
    {
        var here = Transform.LocalPosition;
        var own = SceneObject.Parent!.Transform.ToLocal(HudView.Instance.ToHud(user.HeadTransform.Position));
        var isInTheWay = Math.Abs(here.X - own.X) < FaceWidth && here.Y > own.Y - FaceHeight && here.Y < own.Y + GaugeHeight;
        lift = Maths.MoveTowards(lift, isInTheWay ? own.Y + GaugeHeight - here.Y : 0, Clock.Delta * LiftPerSecond);
        Transform.SetLocalXY(here.X, here.Y + lift);
    }

    private bool IsOwnerBeaten => CharaInfo is BattleEnemyController { Parameter.Hp: 0 }
        || GimmickInfo is GimmickControllerBase { IsShowInfoBoard: true, Parameter.Hp: 0 };

    protected override void OnDisabled()
    {
        (fadeDelay, emptyTime) = (null, 0);
        ExclamationMark.SetShown(false);
    }

    protected override void Destroyed() => events.Clear();

    private void FadeOut(float delay) => (fadeDelay, fadeAlpha) = (delay, FADEOUT_TIME);

    private void Fade()
    {
        if (fadeDelay is null || (fadeDelay -= Clock.Delta) > 0) return;
        fadeAlpha = Math.Max(0, fadeAlpha - Clock.Delta * FADEOUT_SPEED);
        if (fadeAlpha == 0) fadeDelay = null;
        if (!GimmickInfo.Exists()) UpdateNameLabelAlphaIsDisplay(fadeAlpha);
        if (!ShowsGauge) return;
        SetGaugeAlpha(fadeAlpha);
        AttributeIcon.SetOpacity(fadeAlpha);
    }

    private void SetGaugeAlpha(float alpha)
    {
        foreach (var sprite in HpGaugeSprites) sprite.Alpha = alpha;
    }

    private void UpdateNameLabelAlpha(float alpha)
    {
        if (!IsHiddenName && IsNameDisplay(CharaInfo)) NameLabel.SetOpacity(alpha);
    }

    private void UpdateNameLabelAlphaIsDisplay(float alpha)
    {
        if (!IsHiddenName && !IsNameDisplay(CharaInfo)) NameLabel.SetOpacity(alpha);
    }
}
