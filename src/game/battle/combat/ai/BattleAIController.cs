namespace ONYR.UI.Utility.Battle;

public enum TeamType { OPPONENT, FRIEND }

/// <summary>
/// The mind of an enemy or an ally: it holds the character's behaviour tree, and does for its tasks what concerns more than one character.
/// </summary>
public sealed class BattleAIController : ComponentBase
{
    public const float RAY_DISTANCE_MAX = 1000;
    public const int HINDRANCE_AREA_MASK = 1 << 0 | 1 << (int)LayerName.StageObstacle | 1 << (int)LayerName.Wall;

    private static readonly Vector3 RAY_OFFSET = new(0, 0.1f, 0);

    private readonly OwnerCharacter ownerCharacter = new();
    private readonly List<ITargetable> candidateObjectList = [];
    private BehaviourTree? behaviorTree;
    private Routine? waitOwnerActiveRoutineCache;

    [Authored] public int AIId { get; set; }

    public bool IsActiveAI => behaviorTree.Exists() && behaviorTree.Enabled;

    [MemberNotNullWhen(true, nameof(behaviorTree))]
    private bool HasTree => behaviorTree.Exists() && behaviorTree.Asset.Exists();
    private BattleCharacterController Owner => ownerCharacter.Value!;
    private static BattleEnemySynchroManager Room => BattleEnemySynchroManager.Instance;

    /// <param name="customAIId">A tree in place of the template's; 0 for none.</param>
    public void Setup(BattleCharacterController ownerCharacter, int customAIId = 0)
    {
        if (customAIId > 0) AIId = customAIId;
        if (!behaviorTree.Exists())
        {
            behaviorTree = ownerCharacter.AddComponent<BehaviourTree>();
            behaviorTree.Enabled = false;
        }
        if (!behaviorTree.Asset.Exists()) behaviorTree.Asset = BattleAIGenerator.Instance.LoadAIData(AIId);
        SetAIOwner(ownerCharacter);
    }

    public void SetAIOwner(BattleCharacterController ownerCharacter)
    {
        if (!HasTree) return;
        this.ownerCharacter.DeleteData();
        this.ownerCharacter.SetValue(ownerCharacter);
        behaviorTree.SetVariable(CustomSharedVariableSetting.OWNER_CHARACTER_VARIABLE, this.ownerCharacter);
    }

    /// <summary>A mind that is switched on lets its body finish what it is doing first.</summary>
    public void ChangeActive(bool isActive)
    {
        if (!HasTree) return;
        StopRoutine(waitOwnerActiveRoutineCache);
        if (isActive && Owner.IsMoving) Owner.MoveStop();
        if (isActive && !Owner.IsWait && SceneObject.ActiveInHierarchy) waitOwnerActiveRoutineCache = StartRoutine(WaitOwnerActive());
        else ChangeActiveBase(isActive);
    }

    public void ChangeActiveBase(bool isActive)
    {
        if (!HasTree) return;
        behaviorTree.Enabled = isActive;
        behaviorTree.Restart();
        waitOwnerActiveRoutineCache = null;
        if (isActive) return;
        Owner.TargetChara = null;
        // Nobody would ever stop it otherwise.
        if (Owner.IsMoving && Owner.Decides) Owner.MoveStop();
    }

    protected override void Frame()
    {
        if (IsActiveAI && ownerCharacter.Enemy is { IsDead: true }) ChangeActive(false);
    }

    protected override void Destroyed() => ownerCharacter.DeleteData();

    // Options of attacks

    public void SetShotAttackSetting(int attackId, OccurObjectAdditionSetting? additionSetting) =>
        Owner.SetCustomAttackSetting(attackId, additionSetting, isSynchro: false);

    public void SetStepMoveSetting(int attackId, StepMoveSetting? setting)
    {
        if (Owner.GetAttackData(attackId)?.AttackController is BattleAttackController attack) attack.StepMoveSetting.Set(setting);
    }

    public void SetCallEventSetting(int attackId, CallEventSetting? setting)
    {
        if (Owner.GetAttackData(attackId)?.AttackController is BattleAttackController attack) attack.CallEventSetting.Set(setting);
    }

    public void ResetAttackSetting(int attackId)
    {
        SetCallEventSetting(attackId, null);
        SetStepMoveSetting(attackId, null);
        SetShotAttackSetting(attackId, null);
    }

    // The surroundings

    /// <summary>How far a level ray gets; the angle counts against the clock from +x.</summary>
    public float GetRaycastDistance(float angle, int mask, float distance)
    {
        var way = MathHelper.GetAngleFromRotate(angle);
        return Physics.Raycast(new(Owner.Transform.Position + RAY_OFFSET, new(way.X, 0, way.Y)), out var hit, distance, mask)
            ? hit.Distance
            : distance;
    }

    public List<BattleCharacterController>? GetTeamCharacterList(TeamType teamType)
    {
        if (StageManager.Validation())
            return teamType == TeamType.FRIEND == ownerCharacter.Enemy.Exists()
                ? StageManager.Instance.LivingEnemyList
                : StageManager.Instance.ExistPlayerList;
        Debug.LogWarning("StageManagerが存在しないため、チーム別のキャラクタ取得ができません。");
        return null;
    }

    public int GetNearCharacterNum(TeamType teamType, float range)
    {
        if (GetTeamCharacterList(teamType) is not { } team) return 0;
        var count = 0;
        foreach (var other in team)
            if (other.Exists() && other.CurrentForm is var shown && shown != Owner
                && BattleTargetingUtility.IsObjectInCircle(Owner, shown.SceneObject, range)) count++;
        return count;
    }

    /// <summary>An ally takes the best target in its view, else the nearest enemy however far.</summary>
    public void SearchFieldEnemy()
    {
        if (ownerCharacter.Player is not BattlePlayerController ally || ally.Targeting is not PlayerTargeting finder
            || !StageManager.Validation()) return;
        candidateObjectList.Clear();
        foreach (var enemy in StageManager.Instance.LivingEnemyList)
            if (enemy.Exists() && enemy.CurrentForm is BattleEnemyController { IsTargetable: true } shown) candidateObjectList.Add(shown);
        BattleTargetingUtility.SortDescending(candidateObjectList, ally, static (from, found) =>
            -BattleTargetingUtility.Distance(from, found.ObjectController.SceneObject));
        PlayerTargeting.SortCandidatesByPriority(ally, finder.PlayerTargetingSetting, candidateObjectList);
        finder.Target = candidateObjectList.FirstOrDefault();
    }

    /// <summary>-1 when the field has no gimmicks of that event.</summary>
    public int GetActiveInstructedGimmickNum(int eventId, InstructedGimmickState state) => eventId == 0 || !StageManager.Validation()
        ? -1
        : StageManager.Instance.GetNumActiveInstructedGimmick(eventId, (int)state, StageManager.Instance.currentBattleFieldIndex);

    // What the other clients must know too

    public void ResetAnger()
    {
        if (ownerCharacter.Enemy is not BattleEnemyController enemy) return;
        if (BattleEnemySynchroManager.InRoom)
            Room.SendEnemyStateInactiveData(enemy, isAllInactive: false, [StateConsts.CharacterState.ANGER]);
        enemy.CharacterState.InactiveState(StateConsts.CharacterState.ANGER);
        SetAngerPoint(0);
    }

    public void SetAngerPoint(int angerPoint)
    {
        if (ownerCharacter.Enemy is not BattleEnemyController enemy) return;
        if (BattleEnemySynchroManager.InRoom)
            Room.SendEnemyAngerAccumulation(enemy.TypeUniqueId, angerPoint - enemy.EnemyParameter.AngerPoint);
        enemy.EnemyParameter.AngerPoint = angerPoint;
    }

    /// <summary>
    /// Tells the others about a state that the tree has given, and whether it took hold here, so that they don't roll again.
    /// A unit's message names no character, so only the user's own unit may send it: an ally's state would land on the sender.
    /// </summary>
    public void SendAIOwnState(StateObject stateObject)
    {
        // One that has run for a while is an earlier one, which has kept this away.
        var holds = Owner.CharacterState.FindActive(stateObject.StateType) is { CountStateTime: 0 };
        var taken = new StateObject(stateObject) { AdditionalProbability = holds ? StateConsts.STATE_SYNC_ADDITIONAL_PROBABILITY : 0 };
        if (ownerCharacter.Enemy is BattleEnemyController enemy && BattleEnemySynchroManager.InRoom)
            Room.SendEnemyStateAddData(enemy, taken);
        else if (ownerCharacter.Player is { isUser: true, Announces: true }) BattlePlayerSynchroManager.Instance.SendStateAddData(taken);
    }

    /// <summary>Whoever takes the enemy over later goes on from the values that were sent.</summary>
    public void SendMultiSyncData(SharedInt sharedInt)
    {
        if (sharedInt.Name.Length > 0 && ownerCharacter.Enemy is { Announces: true } enemy)
            Room.SendEnemyAIData(enemy.TypeUniqueId, sharedInt.Name, sharedInt.Value);
    }

    public void SetCustomSharedInt(string name, int value)
    {
        if (HasTree && behaviorTree.GetVariable(name) is SharedInt variable) variable.Value = value;
    }

    private IEnumerator WaitOwnerActive()
    {
        while (!Owner.IsWait) yield return null;
        ChangeActiveBase(true);
    }
}
