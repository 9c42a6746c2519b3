using Situation = ONYR.UI.Utility.Battle.BattleInsertUIManager.SituationType;

namespace ONYR.UI.Utility.Battle;

/// <summary>Picks the enemy that the top panel shows, and lets it speak when it enters, attacks and falls.</summary>
public sealed partial class EnemyInformationUIManager : SingletonComponentBase<EnemyInformationUIManager>
{
    /// <summary>Seconds for which an enemy doesn't say again what it says with an attack.</summary>
    private const float SilenceTime = 30;

    private readonly Subscriptions events = new();
    private readonly Dictionary<(int Enemy, int Attack), double> spokenAt = [];

    /// <summary>What was said last.</summary>
    private List<MasterBattleInsertData> insertDataList = [];
    private int targetEnemyStatusId;

    [Authored] public EnemyInformationUIController UiController { get; set; } = null!;

    public BattleEnemyController? TargetEnemyController { get; set; }

    private static bool IsForPanel(BattleEnemyController enemy) =>
        ((HitPointPlaces)enemy.EnemyParameter.DisplayInfoType).HasFlag(HitPointPlaces.PANEL);

    public void Setup()
    {
        if (!StageManager.Validation()) return;
        foreach (var enemy in StageManager.Instance.AllEnemyList.Where(IsForPanel))
        {
            ListenToDeath(enemy);
            // Loads the faces of all: the panel changes from one enemy to the next later on.
            UiController.SetupFacialExpressionChangeController(enemy, null);
        }
        var stage = StageManager.Instance;
        events.Add(() => stage.EnemyRemoved += OnEnemyRemoved, () => stage.EnemyRemoved -= OnEnemyRemoved);
        if (stage.BattleManager is { } battle)
            events.Add(() => battle.BattleStartEvent += SetEnemyInformation, () => battle.BattleStartEvent -= SetEnemyInformation);
        CreateEnemyStateIconController();
        if (!TransformDrennManager.Validation()) return;
        var transformation = TransformDrennManager.Instance;
        events.Add(() => transformation.CutinEndEvent += SetEnemyInformation, () => transformation.CutinEndEvent -= SetEnemyInformation);
    }

    private void ListenToDeath(BattleEnemyController enemy)
    {
        events.Add(() => enemy.DeadStartEvent += ShowEnemyDeadAction, () => enemy.DeadStartEvent -= ShowEnemyDeadAction);
        events.Add(() => enemy.DeadEndEvent += OnDeadEnd, () => enemy.DeadEndEvent -= OnDeadEnd);
    }

    /// <summary>Shows the first living enemy of this field that belongs on the panel, in the form that it has now.</summary>
    public void SetEnemyInformation()
    {
        InactiveEnemyInformationUI(null);
        foreach (var enemy in StageManager.Instance.LivingEnemyList.OfType<BattleEnemyController>().Where(IsForPanel))
        {
            if (enemy.CurrentForm is not { IsDead: false, SceneObject.ActiveInHierarchy: true } form
                || form.enemyData.battleFieldIndex != Hud.CurrentField) continue;
            if (form != TargetEnemyController) SetupStateController(form);
            SetupTargetEnemy(TargetEnemyController = form);
            return;
        }
    }

    /// <summary>Shows an enemy that comes in the middle of a fight, unless another one has the panel.</summary>
    public void OnEnemyAppeared()
    {
        if (TargetEnemyController is BattleEnemyController { IsDead: false, SceneObject.ActiveInHierarchy: true } shown
            && shown.enemyData.battleFieldIndex == Hud.CurrentField) return;
        PickNext();
    }

    /// <summary>The panel goes to the next one. After a stage's boss it stays free: the last words are still to come.</summary>
    private void OnEnemyRemoved(BattleCharacterController character)
    {
        if (IsTarget(character) && TargetEnemyController!.enemyData.enemyClass != EnemyClass.BOSS) PickNext();
    }

    /// <summary>Only during the fight: its start picks an enemy anyway.</summary>
    private void PickNext()
    {
        if (Hud.Status == BigBattleManager.BigBattleStatus.BATTLE) SetEnemyInformation();
    }

    public void SetupTargetEnemy(BattleEnemyController? target)
    {
        InactiveEnemyInformationUI(null);
        if (!target.Exists()) return;
        targetEnemyStatusId = target.EnemyParameter.EnemyStatusId;
        ClearSerifProcess();
        UpdateEnemyInformation(target);
        ShowEnemyAppearanceInsert();
    }

    /// <summary>Hides the panel, whichever character is given.</summary>
    public void InactiveEnemyInformationUI(BattleCharacterController? character) =>
        UiController.ChangeDisplayType(EnemyInformationDisplayType.NONE);

    private void OnDeadEnd(BattleCharacterController character)
    {
        if (IsTarget(character)) InactiveEnemyInformationUI(character);
    }

    /// <summary>An enemy and its forms are the same object of the stage.</summary>
    private bool IsTarget(BattleCharacterController character) => TargetEnemyController.Exists()
        && character is BattleEnemyController enemy && enemy.enemyData.uniqueId == TargetEnemyController.enemyData.uniqueId;

    public void SetupStateController(BattleCharacterController character) => UiController.SetupStateController(character);

    public void UpdateEnemyInformation(BattleEnemyController enemy) => UiController.Setup(enemy);

    /// <summary>Takes back no line: the cut-ins have them already.</summary>
    public void ClearSerifProcess() => insertDataList.Clear();

    public void CreateEnemyStateIconController() => UiController.CreateStateIconController();

    public void ShowEnemyAppearanceInsert() => Speak(Situation.ENEMY_APPEARANCE);

    /// <summary>Nobody goes on threatening after the fall: the last words come at once.</summary>
    public void ShowEnemyDeadAction(BattleCharacterController character)
    {
        if (!IsTarget(character)) return;
        if (BattleSerifCutinUIManager.Validation()) BattleSerifCutinUIManager.Instance.Interrupt();
        Speak(Situation.ENEMY_DEAD);
    }

    public void ShowStageBossDeadInsert() => Speak(Situation.STAGE_BOSS_DEAD);

    /// <summary>The id is that of the attack's action group.</summary>
    public void ShowSkillSerifInsert(int uniqueId, int enemyStatusId)
    {
        var line = (enemyStatusId, uniqueId);
        if (enemyStatusId != targetEnemyStatusId || spokenAt.TryGetValue(line, out var last) && Clock.Time < last + SilenceTime) return;
        spokenAt[line] = Clock.Time;
        Speak(Situation.ENEMY_SKILL, uniqueId);
    }

    private void Speak(Situation situation, int? actionGroup = null)
    {
        insertDataList = MasterData.GetMasterBattleInsertData(targetEnemyStatusId, (int)situation);
        if (actionGroup is { } group) insertDataList.RemoveAll(row => row.ai_action_group_id != group);
        if (insertDataList.Count > 0 && BattleSerifCutinUIManager.Validation())
            BattleSerifCutinUIManager.Instance.StartSerifCutin(insertDataList);
    }

    protected override void Destroyed() => events.Clear();
}
