namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The panel on which the player picks the member that a skill is for. The skill's badge opens it.</summary>
public sealed class BigBattleMemberSelectManager : SingletonComponentBase<BigBattleMemberSelectManager>
{
    public const int DISPLAY_MAX_MEMBER_COUNT = 4;

    public int currentActionSkillID, currentMysteryPoint;
    public BadgeStatusUI? currentBadgeStatusUI;

    private readonly Subscriptions events = new();
    private SlidingPanel panel = null!;
    private BackKeyInterrupt backKey = null!;

    [Authored] private MemberSelectController[] UiMemberSelectList { get; set; } = [];
    [Authored] private SceneObject UiWindowObject { get; set; } = null!;

    /// <summary>From one entry to the next; those in use stand in the middle.</summary>
    [Authored] private float EntrySpace { get; set; }

    /// <summary>Forward slides the panel in.</summary>
    [Authored] private TweenPosition TweenPosition { get; set; } = null!;

    /// <summary>Takes the taps beside the panel while it is in.</summary>
    [Authored] private SceneObject? Outside { get; set; }

    protected override void Created() => (panel, backKey) = (new(this, TweenPosition), new(this, OnBackKey));

    protected override void Destroyed()
    {
        events.Clear();
        backKey.Remove();
    }

    public void Setup()
    {
        ResetSelectMember();
        if (!BigBattleManager.Validation()) return;
        var (raid, close) = (BigBattleManager.Instance, (Action)SetMemberSelectUICloseAction);
        events.Add(() => raid.OnUIAutoCloseAction += close, () => raid.OnUIAutoCloseAction -= close);
        events.Add(() => raid.OnBattleEffectAction += close, () => raid.OnBattleEffectAction -= close);
        events.Add(() => raid.BattlefieldTransitionFadeOutEndEvent += close, () => raid.BattlefieldTransitionFadeOutEndEvent -= close);
    }

    /// <summary>Builds the entries anew for those who are in the battle now, the own character too.</summary>
    public void ResetSelectMember()
    {
        foreach (var entry in UiMemberSelectList) entry.ResetMemberSelectUI();
        if (UiMemberSelectList.Length != DISPLAY_MAX_MEMBER_COUNT) Debug.LogError("登録してあるUIオブジェクト数と上限値が一致していません。");
        else if (StageManager.Validation())
        {
            var members =
                StageManager.Instance.ExistPlayerList.OfType<BattlePlayerController>().Distinct().Take(DISPLAY_MAX_MEMBER_COUNT).ToList();
            for (var i = 0; i < members.Count; i++)
            {
                UiMemberSelectList[i].SetMemberSelectUI(members[i]);
                UiMemberSelectList[i].Transform.SetLocalX(EntrySpace * (i - (members.Count - 1) / 2f));
            }
            UiWindowObject.SetActive(true);
        }
    }

    public void FrameIn() => Slide(true);

    public void FrameOut() => Slide(false);

    private void Slide(bool isIn)
    {
        Outside.SetShown(isIn);
        panel.Move(isIn);
        if (isIn) backKey.Add();
        else backKey.Remove();
        // The tap that opened it never reached the field; the next one that does is meant as an attack.
        if (!isIn && StageManager.Validation() && StageManager.Instance.UserGestureInput is BattleUserGestureInput input)
            input.IsTemporaryTapBlock = false;
    }

    public void SetMemberSelectUICloseAction()
    {
        if (panel.IsIn) FrameOut();
    }

    [Callable] public void OnTapClose() => Hud.CloseOpenPanels();

    private bool OnBackKey()
    {
        OnTapClose();
        return false;
    }

    internal void UseSkillOn(BattlePlayerController member)
    {
        Hud.CloseOpenPanels();
        if (Hud.User is BattlePlayerController user)
            StartRoutine(Use(user, currentActionSkillID, currentBadgeStatusUI, currentMysteryPoint));
        FrameOut();

        IEnumerator Use(BattlePlayerController user, int skillId, BadgeStatusUI? badge, int mysteryPoint)
        {
            var isUsed = false;
            yield return Hud.ActWhenUp(() =>
            {
                // By the time that the own character gets up, the friend may have left or fallen.
                if (!member.Exists() || member.IsDead) return false;
                user.TargetFriend = member;
                return isUsed = user.CanUseSkill(skillId) && user.Attack(skillId);
            });
            if (isUsed)
            {
                if (badge.Exists()) badge.UseSkillAction();
                user.UpdateMysteryGauge(mysteryPoint);
            }
            else Debug.LogWarning($"スキル対象選択後のスキル実行に失敗しました。スキルID：{skillId}");
        }
    }
}
