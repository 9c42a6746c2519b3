using ONYR.UI.Scenes.Tools.BattleCharacterEdit;

namespace ONYR.Tool.LevelEditor;

/// <summary>Plays a saved stage as a lone raid, and comes back to the editor when that ends or the designer asks.</summary>
public sealed class StageTrial : ComponentBase, IGUIRenderer
{
    private bool isLeaving;

    /// <summary>The stage as its file holds it, with its base.</summary>
    public StageSheet Sheet { get; private set; } = null!;

    /// <summary>
    /// A raid needs the stage's rows in the tables of the last content build. Without them it goes to the character edit scene.
    /// </summary>
    public static bool CanFight(StageDocument document) => MasterData.BigBattleStage.ContainsKey(document.Sheet.Stage.id);

    public static void Start(StageDocument document)
    {
        var trial = new SceneObject(nameof(StageTrial)).AddComponent<StageTrial>();
        trial.SceneObject.Keep();
        trial.Sheet = new StageFile(document.File.Name).Read([])!.With(document.Base);
        trial.StartRoutine(CanFight(document) ? trial.Enter() : trial.Walk());
    }

    protected override void Created() => GUICanvas.Add(this, order: -2);

    public void OnGUI()
    {
        GUI.Enabled = !isLeaving && !NavigationHelper.IsTransition() && !LevelEditor.Validation()
            && (!BigBattleManager.Validation() || RaidRehearsal.IsFighting);
        if (GUI.Button(new(-250, 8, 240, 56), "エディタへ戻る", RowPanel.StyleOf(CellLook.Button))) Leave();
    }

    private IEnumerator Enter()
    {
        var id = Sheet.Stage.id;
        yield return RaidRehearsal.Prepare(id, WeaponType.SWORD, level: 0);
        UserData.SelectBigBattleStageId = id;
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE, new BigBattleSceneParameter
        {
            stageData = new(Sheet.Stage.Copy()),
            onLeave = Return,
            isSafeParge = true,
            isEnableLoading = false,
        });
    }

    private IEnumerator Walk()
    {
        yield return NavigationHelper.WaitSceneTransition();
        var merged = Sheet.Stage.Copy();
        merged.baseDataName = "";
        BattleCharacterEdit.OpenWith(merged);
    }

    private void Leave()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.GoToScene(SceneType.MYROOM_SCENE, SceneParameterBase.DefaultParam);
        else Return();
    }

    private void Return()
    {
        if (isLeaving) return;
        isLeaving = true;
        OnyrSound.Instance.StopBGM();
        NavigationHelper.GoToScene<LevelEditorScene>(new SceneParameterBase { isEnableFade = true, isEnableLoading = false });
        SceneObject.Destroy();
    }
}
