namespace ONYR.UI.Utility.Battle;

// An enemy's other forms are whole enemies, made with it and kept hidden. An attack of the deciding client swaps them for all.
public sealed partial class BattleEnemyController
{
    private const int NoForm = -1;

    /// <summary>Only while a change runs.</summary>
    private BattleEnemyController? toTransformationEnemyController;

    /// <summary>The motion with which it appears, while that runs.</summary>
    private SkeletonTrack? appearance;

    /// <summary>The enemy id of the form that it has changed into, or -1.</summary>
    public int transformationEnemyID = NoForm;

    /// <summary>Tells the new form after every change.</summary>
    public Action<BattleEnemyController>? TransformationEnemyEvent;

    /// <summary>The form that this one has taken the place of.</summary>
    public BattleEnemyController? FromTransformationEnemyController { get; set; }
    public TransformationType FromTransformationEnemyTransformationType { get; set; }

    /// <summary>The id under which all forms share one board of the HUD.</summary>
    public int TransformationInstanceID { get; set; }
    public bool IsActiveAIFromTransformation { get; set; }
    public bool CanTransformation => Forms.Count > 0;

    private List<BattleEnemyController> Forms => EnemyParameter.GetTransformationControllerList();
    private BattleEnemyController Next => toTransformationEnemyController!;

    public override BattleEnemyController CurrentForm => GetActiveTransformation(isIncludeOrigin: true)!;

    /// <summary>Also on a field that is hidden, as for who returns.</summary>
    public BattleEnemyController? GetActiveTransformation(bool isIncludeOrigin)
    {
        foreach (var form in Forms)
            if (form.Exists() && form.SceneObject.ActiveSelf) return form;
        return isIncludeOrigin ? this : null;
    }

    /// <summary>Also one that is hidden.</summary>
    public BattleEnemyController? GetForm(int enemyId) =>
        EnemyParameter.EnemyId == enemyId ? this : EnemyParameter.GetTransformationControllerForEnemyID(enemyId);

    /// <summary>Its change into another form has ended such an effect, though word of it may come later.</summary>
    public bool HasShed(StateConsts.CharacterState state) => !SceneObject.ActiveSelf && FleetingStates.Contains(state);

    /// <summary>No other form stands in its place.</summary>
    public bool IsActiveTransformation() => FromTransformationEnemyController.Exists()
        ? !FromTransformationEnemyController.IsActiveAndEnabled
        : !GetActiveTransformation(isIncludeOrigin: false).Exists();

    /// <summary>
    /// An attack has come to the point where the form changes. The copies wait to be told: a hit may have broken the attack off for them
    /// only, or for all but them.
    /// </summary>
    /// <param name="playStatus">The motion with which the new form appears; none for none.</param>
    public void ChangeForm(int enemyId, string? playStatus)
    {
        if (!Decides || IsDead) return;
        TakeForm(enemyId, playStatus);
        if (Announces) Room.SendEnemyFormData(TypeUniqueId, enemyId, playStatus);
    }

    /// <inheritdoc cref="ChangeForm"/>
    public void TakeForm(int enemyId, string? playStatus)
    {
        if (FromTransformationEnemyController.Exists() && FromTransformationEnemyController.EnemyParameter.EnemyId == enemyId)
        {
            CancellationTransformationEnemy(playStatus);
            return;
        }
        var listed = EnemyParameter.TransformationDataList.Find(data => data.enemyId == enemyId);
        Transformation(EnemyParameter.GetTransformationControllerForEnemyID(enemyId),
            listed?.transformationType ?? TransformationType.NONE, playStatus);
    }

    /// <inheritdoc cref="ChangeForm"/>
    public void Transformation(BattleEnemyController? toEnemyController, TransformationType type, string? playStatus)
    {
        if (!toEnemyController.Exists() || IsDead) return;
        TransformationBase(toEnemyController, type, playStatus);
        transformationEnemyID = toEnemyController.EnemyParameter.EnemyId;
        toTransformationEnemyController = null;
    }

    /// <summary>Changes back into the form that it came from.</summary>
    public void CancellationTransformationEnemy(string? playStatus)
    {
        var origin = FromTransformationEnemyController;
        if (!origin.Exists() || IsDead) return;
        TransformationBase(origin, FromTransformationEnemyTransformationType, playStatus);
        (origin.transformationEnemyID, origin.FromTransformationEnemyTransformationType) = (NoForm, TransformationType.NONE);
        origin.FromTransformationEnemyController = FromTransformationEnemyController = toTransformationEnemyController = null;
    }

    /// <summary>Takes the form that a snapshot names.</summary>
    public void ReflectTransformation(int transformationEnemyID)
    {
        if (EnemyParameter.TransformationDataList.Exists(data => data.enemyId == transformationEnemyID))
            TakeForm(transformationEnemyID, null);
    }

    /// <summary>Who came back while the enemy changed has missed that. An attack that only another form knows tells of it.</summary>
    public void TakeFormWith(int attackId)
    {
        if (GetAttackData(attackId) is not null) TakeOwnForm();
        else if (Forms.Find(form => form.GetAttackData(attackId) is not null) is BattleEnemyController form)
            ReflectTransformation(form.EnemyParameter.EnemyId);
    }

    /// <summary>Brings the first form back, before a snapshot tells which form the enemy has.</summary>
    public void TakeOwnForm()
    {
        if (GetActiveTransformation(isIncludeOrigin: false) is not { IsPlayingDeadAnim: false } shown) return;
        // Without hit points it couldn't change any more, but the others may not know of the last blow.
        shown.Parameter.Hp = Math.Max(shown.Parameter.Hp, 1);
        shown.CancellationTransformationEnemy(null);
    }

    public void TransformationBase(BattleEnemyController? toEnemyController, TransformationType type, string? playStatus)
    {
        if (!toEnemyController.Exists() || IsDead) return;
        var next = toTransformationEnemyController = toEnemyController;
        // Stopping its mind and hiding it both make it forget its target.
        var (target, hasNoticed) = (TargetChara, EnemyTargeting is { IsDiscovery: true });
        IsCancelOccurObject = true;
        told = null;
        CalmDown();
        ResetAction();
        (next.FromTransformationEnemyController, next.FromTransformationEnemyTransformationType) = (this, type);
        IsActiveAIFromTransformation = AIController.Exists() && AIController.IsActiveAI;
        if (IsActiveAIFromTransformation) AIController!.ChangeActive(false);
        next.SceneObject.SetActive(true);
        TransformationTakeOverInfomation(type);
        TransformationTakeOverCallback();
        TransformationTakeOverController();
        next.EnemyTargeting?.IsDiscovery = hasNoticed;
        next.TargetChara = target;
        SceneObject.SetActive(false);
        CurrInvincible = next.CurrInvincible = InvincibleKind.PermitHit;
        if (next.SceneObject.ActiveInHierarchy) next.Appear(playStatus);
        TransformationEnemyEvent?.Invoke(next);
    }

    /// <summary>Whatever the type, the next form takes over the same.</summary>
    public void TransformationTakeOverInfomation(TransformationType type)
    {
        (Next.Transform.Position, Next.Transform.Rotation, Next.CurrAngle) = (Transform.Position, Transform.Rotation, CurrAngle);
        Next.Parameter.MaxHp = Parameter.MaxHp;
        Next.Parameter.Hp = Parameter.Hp;
        if (StageManager.Validation())
            foreach (var player in StageManager.Instance.ExistPlayerList)
                Next.EnemyParameter.SetHate(player, EnemyParameter.GetHate(player));
        foreach (var (key, state) in CharacterState.StateObjectDict)
        {
            if (!Next.CharacterState.StateObjectDict.TryGetValue(key, out var theirs)) continue;
            theirs.EnduranceRatio = state.EnduranceRatio;
            theirs.UpdateEndurance();
        }
        (Next.enemyData.uniqueId, Next.enemyData.enemyClass) = (enemyData.uniqueId, enemyData.enemyClass);
        (Next.enemyData.battleFieldIndex, Next.enemyData.dropItemProbabilityData) =
            (enemyData.battleFieldIndex, enemyData.dropItemProbabilityData);
        Next.TransformationInstanceID = TransformationInstanceID;
        Next.TransformationData = TransformationData ?? Next.TransformationData;
        Next.EnemyParameter.DisplayInfoType = EnemyParameter.DisplayInfoType;
        (Next.IsActiveAIFromTransformation, IsActiveAIFromTransformation) = (IsActiveAIFromTransformation, false);
        TackOverName();
        TackOverIcon();
    }

    public void TransformationTakeOverCallback()
    {
        (Next.ChangeHpEvent, Next.ChangeMysteryGaugeEvent, Next.CheckTransformEvent) =
            (ChangeHpEvent, ChangeMysteryGaugeEvent, CheckTransformEvent);
        (Next.DamageStartEvent, Next.RecoveryHpEvent, Next.RevivalStartEvent) = (DamageStartEvent, RecoveryHpEvent, RevivalStartEvent);
        (Next.DeadStartEvent, Next.DeadEndEvent) = (DeadStartEvent, DeadEndEvent);
        (Next.MysteryAttackStartEvent, Next.MysteryAttackEndEvent) = (MysteryAttackStartEvent, MysteryAttackEndEvent);
        // Its finder listened to the event that was just replaced.
        Next.SetTargeting();
    }

    public void TransformationTakeOverController()
    {
        if (StageManager.Validation()
            && StageManager.Instance.stageInformation.objectInformationDictionary.TryGetValue(TypeUniqueId, out var entry))
        {
            // The entry hands out the stage's record of the first form. Each form has its own, which tells its name.
            var own = Next.enemyData;
            entry.ObjectController = Next;
            Next.enemyData = own;
        }
        if (ObjectInfoBoardManager.Validation()
            && ObjectInfoBoardManager.Instance.GetController(TransformationInstanceID) is ObjectInfoBoardController board)
        {
            (board.CharaInfo, board.TrackingTarget, Next.ObjectInfoBoardController) = (Next, Next.HeadTransform, board);
            board.SetAttributeIcon(Next);
            board.SetNameLabel(ObjectInfoBoardManager.Instance.GetCharacterName(Next));
            board.RemoveEnemyEvent(this);
            board.AddEnemyEvent(Next);
        }
        if (EnemyInformationUIManager.Validation()) EnemyInformationUIManager.Instance.SetEnemyInformation();
    }

    /// <summary>Every form shows its own name and icon: there is nothing to hand over.</summary>
    public void TackOverName() { }

    /// <inheritdoc cref="TackOverName"/>
    public void TackOverIcon() { }

    /// <param name="state">The figure that has appeared.</param>
    /// <param name="index">The track that showed it.</param>
    public void OnCompleteTransformationAnimationEnd(SkeletonFigure state, int index)
    {
        state.Track(index)?.Completed.Remove(OnAppeared);
        appearance = null;
        state.Loop = BodyAnimator.Enabled = true;
        if ((IsActiveAIFromTransformation || Decides) && AIController.Exists()) AIController.ChangeActive(true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (FromTransformationEnemyController.Exists() && FromTransformationEnemyController.IsActiveAndEnabled)
            FromTransformationEnemyController.SceneObject.SetActive(false);
    }

    private void OnAppeared() => OnCompleteTransformationAnimationEnd(SkeletalController.SkeletonAnimation, 0);

    private void Appear(string? playStatus)
    {
        var figure = SkeletalController.SkeletonAnimation;
        var before = figure.Track();
        if (!string.IsNullOrEmpty(playStatus))
        {
            figure.Loop = BodyAnimator.Enabled = false;
            SkeletalController.PlayForceSkeletalAnim(playStatus);
        }
        // Without a motion, also one that doesn't exist, it is there at once.
        appearance = figure.Track() is { } track && track != before ? track : null;
        if (appearance is null) OnAppeared();
        else appearance.Completed.AddOnce(OnAppeared);
    }

    /// <summary>
    /// A copy may hear where the enemy runs, or how it attacks, before it has appeared there. It would never hear of its end, and take no
    /// hits.
    /// </summary>
    private void EndAppearance()
    {
        if (appearance is not null && SkeletalController.SkeletonAnimation.Track() != appearance) OnAppeared();
    }
}
