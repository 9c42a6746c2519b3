/*
 * Starts the tool, keeps the field and the root of all characters, and runs the creation of
 * stages. Started fills the inputs at once, but the work that needs loaded data waits in routines
 * until startup has finished. Creations run inside Loading, which covers the tool while it counts
 * them. A stage is checked, built, and then offers its field indexes, by which GoToChosenField
 * moves root. The other parts of the class share editChara, root and stageLoad with this one.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>
/// A bench for fights: puts units, allies and enemies on an empty field or a stage, without a raid. This file holds the scene and its
/// stage; creation, lists, skills and test actions each have one of their own.
/// </summary>
public sealed partial class BattleCharacterEdit : NavigationScene
{
    private const string SceneName = "BattleCharacterEditScene";

    /// <summary>
    /// The first is the index of the next place to visit, and one past the last place means the
    /// stage itself. The second counts the creations that are running.
    /// </summary>
    private int countDebugMoveCharacterPositionList, creations;
    /// <summary>
    /// Can still refer to a character that has been destroyed. Test it with Exists or read
    /// EditChara.
    /// </summary>
    private BattleCharacterController? editChara;

    [Authored] public int unitId { get; set; } = 1;
    [Authored] public int enemyId { get; set; } = 1;
    [Authored] public float charaSpaceX { get; set; } = 2;
    [Authored] public float charaSpaceZ { get; set; } = 2;

    /// <summary>Places that the characters' root visits in turn.</summary>
    [Authored] public List<SceneObject> debugMoveCharacterPositionList { get; set; } = [];

    /// <summary>
    /// Parent of the made characters. Moving it moves them all, and deleting searches below it.
    /// </summary>
    [Authored] public SceneObject root { get; set; } = null!;
    [Authored] private ToolStartup startup { get; set; } = null!;
    [Authored] private GestureController gestureController { get; set; } = null!;
    [Authored] private NpcLoadToCharacterEdit npcLoad { get; set; } = null!;
    [Authored] private StageLoadToCharacterEdit stageLoad { get; set; } = null!;
    [Authored] private Camera mainCamera { get; set; } = null!;
    [Authored] private Camera uiCamera { get; set; } = null!;
    [Authored] private Panel loadingPanel { get; set; } = null!;
    [Authored] private Label labelLoadStatus { get; set; } = null!;
    [Authored] private Panel uiRootPanel { get; set; } = null!;

    /// <summary>The speed of the game, which a layout without it leaves alone.</summary>
    [Authored] private Slider? slider { get; set; }

    [Authored] private PopupList motionTypePopup { get; set; } = null!;
    [Authored] private PopupList fieldIndexPopup { get; set; } = null!;
    [Authored] private OnyrScrollView attackButtonScrollView { get; set; } = null!;

    /// <summary>The floor while there is no stage.</summary>
    [Authored] private SceneObject emptyField { get; set; } = null!;

    /// <summary>The camera follows it, and the attack buttons and test actions are for it.</summary>
    public BattleCharacterController? EditChara => editChara.Exists() ? editChara : null;

    private static StageManager Stage => StageManager.Instance;

    /// <summary>
    /// Carries a stage across the scene change. WaitEndApploading takes it out once.
    /// </summary>
    [PerWorld] private static partial ScriptableStageData? Handed { get; set; }

    /// <summary>Goes to this scene and builds a stage that no package holds yet. Its base must be merged into it.</summary>
    public static void OpenWith(ScriptableStageData stage)
    {
        // Set before the load, because the new scene looks for it as it starts.
        Handed = stage;
        World.Current.Scenes.Load(SceneName);
    }

    public override Task LoadSceneAsync(SceneParameter? parameter) => Task.Empty();
    public override Task UnloadSceneAsync(SceneParameter? parameter) => Task.Empty();

    protected override void Started()
    {
        loadingPanel.SceneObject.SetActive(false);
        controlPlayerToggle.IsChecked = cameraFollowPlayerToggle.IsChecked = true;
        (unitIdInput.Value, EnemyIDInput.Value) = ($"{unitId}", $"{enemyId}");
        // The popup is set silently, so the rows have to be made by the call that follows.
        countSkillPopup.SetSilently($"{skillControllerIdList.Count}");
        UpdateSkillIdInput();
        // Runs beside the rest, as the motion types can be listed only after startup.
        StartRoutine(UpdateMotionTypePopup());
        (controlEnemyToggle.IsChecked, aiEnemyToggle.IsChecked, toggleFlgCameraFollowEnemy.IsChecked) =
            (controlEnemy, aiEnemy, flgCameraFollowEnemy);
        effectAnglePopup.Offer(facings.Select(facing => facing.Text));
        ChangeWeaponId();
        stageLoad.Init();
        npcLoad.Init();
        StageManager.ToggleCorrectionWithCameraAngle(true);
        StartRoutine(WaitEndApploading());
    }

    protected override void Frame()
    {
        // The scale is global and is written in each frame, so a change made elsewhere lasts one
        // frame at most while the slider is there. Destroyed puts it back to 1.
        if (slider.Exists()) Clock.Scale = slider.Value;
        emptyField.SetActive(!stageLoad.EnableLoadStage);
    }

    protected override void Destroyed() => Clock.Scale = 1;

    private IEnumerator WaitEndApploading()
    {
        while (!startup.IsFinished) yield return null;
        // The tool's controls come into view only now, when startup has finished.
        uiRootPanel.Alpha = 1;
        SetupGesture();
        BattleMainCameraController.Instance.Setup(gestureController);
        BattleMainCameraController.Instance.SetMainTarget(root);
        if (Handed is not ScriptableStageData stage) yield break;
        // Emptied before the building starts, so that loading this scene again does not build the
        // same stage.
        Handed = null;
        stageLoad.Take(stage);
        // From here a handed stage takes the same way as one asked for with the button.
        OnCreateStage();
    }

    private IEnumerator UpdateMotionTypePopup()
    {
        while (!startup.IsFinished) yield return null;
        // MotionTypes is empty while there is no common setting, so the names are read after this.
        yield return BattlePlayerSettingManager.Instance.InitAsync();
        foreach (var type in MotionTypes) motionTypePopup.AddItem(type.motionTypeName);
    }

    private static List<PlayerSkeletalCommonSetting.MotionTypeSetting> MotionTypes =>
        BattlePlayerSettingManager.Instance.PlayerCommonSetting is PlayerSkeletalCommonSetting setting ? setting.motionTypeSettingList : [];

    /// <summary>Covers the tool for as long as any creation runs, however that ends.</summary>
    private IEnumerator Loading(string status, IEnumerator work)
    {
        labelLoadStatus.Text = status;
        // Counting lets creations overlap: with a unit and an enemy in work the count is 2, and
        // the panel stays until both have ended.
        loadingPanel.SceneObject.SetActive(++creations > 0);
        try { yield return work; }
        finally
        {
            // The panel may be gone already when the scene closes during a creation.
            if (loadingPanel.Exists()) loadingPanel.SceneObject.SetActive(--creations > 0);
        }
    }

    [Callable]
    public void ResetScene()
    {
        DeletePlayer();
        DeleteEnemy();
        // The buttons were set up with the character that has just been deleted.
        ClearAttackButtons();
        root.Transform.LocalPosition = Vector3.Zero;
        foreach (var shot in OccurObjectGenerator.Instance.GetComponentsInChildren<BattleOccurObjectController>()) shot.Death();
        foreach (var effect in EffectGenerator.Instance.GetComponentsInChildren<BattleEffectController>()) effect.StopEffect();
        stageLoad.UnloadStage();
    }

    [Callable]
    public void ResetCharacterPosition()
    {
        // The next MoveCharacterPosition starts again with the first place.
        countDebugMoveCharacterPositionList = 0;
        PutRootBelow(Stage.SceneObject);
        // A fixed layout that ignores the chosen spacing: the third child (place 2) goes to (4, 0,
        // -2).
        foreach (var (place, child) in root.Children.Index()) child.Transform.LocalPosition = new(2 * place, 0, -place);
    }

    [Callable]
    public void MoveCharacterPosition()
    {
        // With two places the presses go to the first, the second, the stage, and round again.
        // With none, each press goes to the stage.
        var isAtEnd = countDebugMoveCharacterPositionList == debugMoveCharacterPositionList.Count;
        PutRootBelow(isAtEnd ? Stage.SceneObject : debugMoveCharacterPositionList[countDebugMoveCharacterPositionList]);
        countDebugMoveCharacterPositionList = isAtEnd ? 0 : countDebugMoveCharacterPositionList + 1;
    }

    private void PutRootBelow(SceneObject anchor)
    {
        root.SetParent(anchor);
        // Zero is meant in the new parent's space, so this has to follow SetParent.
        root.Transform.LocalPosition = Vector3.Zero;
    }

    [Callable] public void OnCreateStage() => StartRoutine(CreateStageAsync());
    [Callable] public void OnDeleteStage() => stageLoad.UnloadStage();

    public IEnumerator CreateStageAsync()
    {
        var isValid = false;
        yield return CheckValidStage(result => isValid = result);
        if (!isValid) yield break;
        yield return Loading("ステージ作成中", stageLoad.CreateStageAsync());
        // The indexes come from the built stage, so they cannot be offered earlier.
        UpdateFieldIndexPopup();
    }

    public IEnumerator CheckValidStage(Action<bool> result)
    {
        // Takes the inputs over into stageLoad. When that fails nothing is loaded and the answer
        // is false, without a message from here.
        var isValid = stageLoad.ReflectStageLoadUISettingToLocal();
        if (isValid)
        {
            yield return stageLoad.LoadStageDataAsync();
            // Two things can be wrong: there is no stage data for the id, or the data names a base
            // stage that could not be had. A stage that names no base passes without one.
            var problem = stageLoad.StageData is not ScriptableStageData stage
                ? "存在しないステージIDが入力されています。 入力されたステージID: " + stageLoad.StageId
                : stage.baseDataName.Length > 0 && !stageLoad.BaseStageData.Exists()
                    ? "ベースステージの取得ができません。 ベースステージ名: " + stage.baseDataName : null;
            if (problem is not null) Debug.LogError(problem);
            isValid = problem is null;
        }
        result(isValid);
    }

    public void UpdateFieldIndexPopup()
    {
        if (stageLoad.EnableLoadStage) fieldIndexPopup.Offer(stageLoad.GetBattleFieldIndexList());
    }

    [Callable]
    public void ChangeField()
    {
        if (!stageLoad.EnableLoadStage || !GoToChosenField()) return;
        // Children line up on a diagonal from root by the spacing and keep their height: with 2
        // and 2, place 3 goes to X 6 and Z 6.
        foreach (var (place, child) in root.Children.Index())
            child.Transform.LocalPosition = new(place * charaSpaceX, child.Transform.LocalPosition.Y, place * charaSpaceZ);
    }

    /// <summary>False when the field's index is no number. Without a stage the root stays where it is.</summary>
    private bool GoToChosenField()
    {
        // True, because characters can also be made on the empty field.
        if (!stageLoad.EnableLoadStage) return true;
        if (!fieldIndexPopup.TryRead(out int index)) return false;
        // The position and the field that the stage shows come from the same index, so they have
        // to change together.
        root.Transform.Position = stageLoad.GetPlayerPosition(index);
        Stage.DebugShowBattleField(index);
        return true;
    }
}
