/*
 * Takes one skill badge from ready, through use, to recharged. Setup binds it to a skill; without
 * skill data, SetUsable leaves the badge as it is. A successful attack calls UseSkillAction, which
 * covers the badge, and Frame then drains the cover by velocity until OnGaugeStart makes it ready
 * again. ChangeBadgeStatus resets cover, velocity and isRecharging together, so methods that want
 * other values set them after it.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// The button of one skill. It is ready, recharging under a cover that drains, or locked while the character is down or the badge
/// hidden.
/// </summary>
public sealed class BadgeStatusUI : ComponentBase
{
    /// <summary>
    /// Turns waitTime, which is in milliseconds, into seconds.
    /// </summary>
    public const float SECONDS_VALUE = 1000;

    private readonly TextureCache thumbnails = new();
    private int actionSkillId, waitTime, mysteryPoint;
    private bool hasSkillData, isRecharging;

    /// <summary>The share of the badge that is covered, and how much of it goes in a second.</summary>
    private float cover, velocity;

    /// <summary>The speed from before a pause.</summary>
    private float tmpVelocity;

    [Authored] private SceneObject AdjustmentRoot { get; set; } = null!;
    [Authored] private SceneObject ActiveIcon { get; set; } = null!;
    [Authored] private PartsCommonUI ChargeGaugeSprite { get; set; } = null!;
    [Authored] private TextureLoader SkillIcon { get; set; } = null!;
    [Authored] private PartsCommonUI IconUI { get; set; } = null!;
    [Authored] private SceneObject? SkillIconActiveEffect { get; set; }
    [Authored] private SceneObject? TapEffect { get; set; }
    [Authored] private Colour UnusableIconColor { get; set; } = new(0.75f, 0.75f, 0.75f);
    [Authored] private TweenAlpha? ButtonFlash { get; set; }
    [Authored] private TweenScale? ButtonScale { get; set; }
    [Authored] private OnyrTapAndHoldTapButton TapAndHoldTapButton { get; set; } = null!;

    public bool CanSkillAction { get; private set; }

    /// <summary>Whatever is left when the speed changes takes the skill's whole time.</summary>
    private float InitialVelocity => cover * SECONDS_VALUE / Math.Max(1, waitTime);

    public IEnumerator Setup(int actionSkillId, BattlePlayerController userPlayer)
    {
        this.actionSkillId = actionSkillId;
        var skill = SkillOf(userPlayer);
        hasSkillData = skill is { SkillParameterID: not 0 };
        // hasSkillData stays false here, which also keeps ChangeDisplay and
        // UpdateRevivalSkillGaute from acting on this badge.
        if (!hasSkillData) yield break;
        var parameter = MasterData.SkillParameter[skill!.SkillParameterID];
        (waitTime, mysteryPoint) = (skill.WaitTime, parameter.mystery_point);
        AdjustmentRoot.SetActive(true);

        var thumbnail = ImageResourceSetting.Arms.Skill.GetSkillBattleThumbTextureName(MasterData.Skill[parameter.skill_id].skill_icon_id);
        yield return thumbnails.Load(thumbnail);
        SkillIcon.SetTexture(thumbnails[thumbnail]);
        // The tap actions are set and the skill made ready only once the picture has loaded.
        TapAndHoldTapButton.OnTapAction = OnIconTap;
        TapAndHoldTapButton.OnHoldPressAction = OnIconLongTapStart;
        TapAndHoldTapButton.OnHoldReleaseAction = OnIconLongTapEnd;
        OnGaugeStart();
    }

    private BattleSkillData? SkillOf(BattlePlayerController player) =>
        player.SkillDataList.FirstOrDefault(skill => skill.ActionSkillID == actionSkillId);

    /// <summary>The skill is ready.</summary>
    public void OnGaugeStart() => SetUsable(true);

    /// <summary>The skill is spent and begins to recharge.</summary>
    public void OnGaugeEnd() => SetUsable(false);

    /// <summary>
    /// Tells the character as well as the badge, since OnIconTap asks the character whether the
    /// skill can be used. ChangeBadgeStatus alone changes only the badge.
    /// </summary>
    private void SetUsable(bool usable)
    {
        if (!hasSkillData) return;
        if (Hud.User is BattlePlayerController user) user.SetSkillCanUse(actionSkillId, usable);
        ChangeBadgeStatus(usable);
    }

    public void ChangeBadgeStatus(bool usable)
    {
        (CanSkillAction, isRecharging, cover) = (usable, !usable, usable ? 0 : 1);
        SkillIcon.TextureColor = usable ? Colour.White : UnusableIconColor;
        if (usable) IconUI.DirectSetFromColor();
        else IconUI.DirectSetToColor();
        if (usable) SkillIconActiveEffect.ShowAnew();
        ActiveIcon.SetActive(usable);
        ChargeGaugeSprite.IsActive = !usable;
        // Has to come after cover is set, because InitialVelocity scales with it: with a waitTime
        // of 8000, a full cover gives 0.125 a second and an empty one 0.
        UpdateBadgeRecoveryVelocty();
        ShowCover();
    }

    public void UseSkillAction()
    {
        if (!CanSkillAction) return;
        ButtonFlash.PlayAnew();
        ButtonScale.PlayAnew();
        TapEffect.ShowAnew();
        OnGaugeEnd();
    }

    protected override void Frame()
    {
        if (!isRecharging || !Hud.GaugesRun) return;
        cover -= velocity * Clock.Delta;
        // A remainder below the threshold counts as empty; OnGaugeStart then sets the cover to
        // exactly 0.
        if (cover < DoubleGaugeController.APPROXIMATION_VALUE) OnGaugeStart();
        else ShowCover();
    }

    private void ShowCover()
    {
        ChargeGaugeSprite.DirectSetFillAmount(cover);
        // Shows the seconds left, rounded up and at most 99: a cover of 0.5 at 0.125 a second
        // shows 4. The small subtraction keeps a rounding error such as 4.0005 from showing 5.
        // While the velocity is 0 the last number stays.
        if (!isRecharging) ChargeGaugeSprite.UpdateLabel("");
        else if (velocity > 0) ChargeGaugeSprite.UpdateLabel(Math.Min(99, (int)MathF.Ceiling(cover / velocity - 0.001f)).ToString());
    }

    /// <summary>Slows the recharge by the strength of the character's coercion.</summary>
    public void UpdateBadgeRecoveryVelocty()
    {
        var coercion = Hud.User is BattlePlayerController user
            ? user.CharacterState.StateObjectDict.GetValueOrDefault(StateConsts.CharacterState.COERCION)
            : null;
        var percent = coercion is { IsStateActive: true } ? coercion.PotencyPercentage : 0;
        // The floor of 0 keeps a strong coercion from making the cover grow; the recharge then
        // stands still.
        velocity = InitialVelocity * Math.Max(0, 1 - percent * StateConsts.STATE_PERCENTAGE_COEFFIENT);
    }

    /// <summary>
    /// Works from the cover that is left: half a cover with a waitTime of 8000 gives 0.0625 a
    /// second, so eight more seconds.
    /// </summary>
    public void ResetBadgeRecoveryVelocity() => velocity = InitialVelocity;

    public void StopBadgeRecovery() => (tmpVelocity, velocity) = (velocity, 0);

    /// <summary>
    /// A stored speed of 0, as after two stops in a row, falls back to InitialVelocity.
    /// </summary>
    public void RestartBadgeRecovery() => (velocity, tmpVelocity) = (tmpVelocity != 0 ? tmpVelocity : InitialVelocity, 0);

    /// <summary>Locks the skill under a full cover.</summary>
    public void StopSkillGaute()
    {
        OnGaugeEnd();
        // Follows OnGaugeEnd, which sets it to true. Frame then leaves the cover full, and
        // ShowCover clears the number.
        isRecharging = false;
        ShowCover();
    }

    /// <summary>Recharges from a share that is given for free; the rest still takes the skill's whole time.</summary>
    public void UpdateRevivalSkillGaute(float gaugeValue)
    {
        if (!hasSkillData || !AdjustmentRoot.ActiveSelf) return;
        OnGaugeEnd();
        // OnGaugeEnd has just set a full cover, so the share comes off afterwards and the velocity
        // is worked out last. A gaugeValue of 0.25 leaves 0.75 to drain.
        cover = 1 - gaugeValue;
        ResetBadgeRecoveryVelocity();
        ShowCover();
    }

    public void ChangeDisplay(bool isDisplay, float revivalSkillGaugeValue)
    {
        // A repeated call with the same value does nothing, so it does not restart a recharge that
        // is under way.
        if (!hasSkillData || AdjustmentRoot.ActiveSelf == isDisplay) return;
        AdjustmentRoot.SetActive(isDisplay);
        if (isDisplay) UpdateRevivalSkillGaute(revivalSkillGaugeValue);
        else StopSkillGaute();
    }

    public void OnIconTap()
    {
        Hud.CloseOpenPanels();
        if (Hud.RefusesInSafety() || Hud.User is not BattlePlayerController user) return;
        if (SkillOf(user) is not { } skill || !user.CanUseSkill(actionSkillId)) return;
        // A skill aimed at a friend does not attack yet; the member selection opens first.
        if (skill.AttackController is BattleAttackController { IsTargetFriend: true }) ChooseFriend();
        else StartRoutine(Hud.ActWhenUp(() =>
        {
            // Asks again because the action may run later than the tap. If the attack is refused,
            // the badge stays ready and the mystery gauge is not changed.
            if (!user.CanUseSkill(actionSkillId) || !user.Attack(actionSkillId)) return false;
            UseSkillAction();
            user.UpdateMysteryGauge(mysteryPoint);
            return true;
        }));
    }

    /// <summary>
    /// Hands the skill, this badge and its points to the member selection before it slides in, then
    /// blocks taps on the battle input.
    /// </summary>
    private void ChooseFriend()
    {
        if (!BigBattleMemberSelectManager.Validation()) return;
        var choice = BigBattleMemberSelectManager.Instance;
        (choice.currentActionSkillID, choice.currentBadgeStatusUI, choice.currentMysteryPoint) = (actionSkillId, this, mysteryPoint);
        choice.FrameIn();
        if (StageManager.Instance.UserGestureInput is BattleUserGestureInput input) input.IsTemporaryTapBlock = true;
    }

    public void OnIconLongTapStart()
    {
        if (!BattleSkillDetailManager.Validation() || Hud.User is not BattlePlayerController user || SkillOf(user) is not { } skill) return;
        // Goes from the character's skill through its parameter row to the master row that the
        // detail panel shows.
        var row = MasterData.Skill[MasterData.SkillParameter[skill.SkillParameterID].skill_id];
        BattleSkillDetailManager.Instance.ShowSkillDetailInformation(new() { masterSkillData = row });
    }

    public void OnIconLongTapEnd()
    {
        if (BattleSkillDetailManager.Validation()) BattleSkillDetailManager.Instance.InactiveSkillDetailInformation();
    }
}
