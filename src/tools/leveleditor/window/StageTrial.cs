/*
 * Runs a trial of a saved stage from an object that is kept across scene changes. Start reads the
 * sheet, sets asset access and launches one of two routines: Enter for a battle with given tables,
 * Walk for the character edit scene. Return ends either one by restoring the access setting,
 * loading the editor scene and destroying the object.
 */
using ONYR.Content.Stages;
using ONYR.UI.Scenes.Tools.BattleCharacterEdit;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Tool.LevelEditor;

/// <summary>Plays a saved stage as a lone raid, and comes back to the editor when that ends or the designer asks.</summary>
public sealed class StageTrial : ComponentBase, IGUIRenderer
{
    /// <summary>
    /// The access setting is global, so its value from before the trial is held here for Return to
    /// put back.
    /// </summary>
    private bool isLeaving, wasDirect;

    /// <summary>The stage as its file holds it, with its base.</summary>
    public StageSheet Sheet { get; private set; } = null!;

    /// <param name="tables">The master database to fight with. Without it the stage opens in the character edit scene.</param>
    public static void Start(StageDocument document, byte[]? tables)
    {
        var trial = new SceneObject(nameof(StageTrial)).AddComponent<StageTrial>();
        trial.SceneObject.Keep();
        trial.Sheet = new StageFile(document.File.Name).Read([])!.With(document.Base);
        trial.wasDirect = AssetBundleSetting.IsAssetBundleDirectAccess;
        // The content server has only what was built.
        AssetBundleSetting.IsAssetBundleDirectAccess |= StagesStep.PackagesOf(trial.Sheet.Stage).Any(DirectPackages.IsUnbuilt);
        trial.StartRoutine(tables is null ? trial.Walk() : trial.Enter(tables));
    }

    protected override void Created() => GUICanvas.Add(this, order: -2);

    public void OnGUI()
    {
        // The button answers only outside transitions and the editor itself, and, once a battle
        // manager exists, only while the rehearsal is fighting.
        GUI.Enabled = !isLeaving && !NavigationHelper.IsTransition() && !LevelEditor.Validation()
            && (!BigBattleManager.Validation() || RaidRehearsal.IsFighting);
        if (GUI.Button(new(-250, 8, 240, 56), "エディタへ戻る", RowPanel.StyleOf(CellLook.Button))) Leave();
    }

    private IEnumerator Enter(byte[] tables)
    {
        var (id, fetch) = (Sheet.Stage.id, ServerContext.FetchDatabase);
        // Serves the given tables to a single fetch: the replacement puts the former delegate back
        // before it answers. It has to be in place before SetupDatabase runs.
        ServerContext.FetchDatabase = received =>
        {
            ServerContext.FetchDatabase = fetch;
            received(new(tables));
            return Wait.For(null);
        };
        yield return ServerContext.Instance.SetupDatabase();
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

    /// <summary>
    /// Waits for any running transition to end before opening a copy of the stage, so clearing the
    /// name leaves the sheet's own as it was.
    /// </summary>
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
        // Return can be reached from the button and from the battle's onLeave, so only the first
        // call acts.
        if (isLeaving) return;
        (isLeaving, AssetBundleSetting.IsAssetBundleDirectAccess) = (true, wasDirect);
        OnyrSound.Instance.StopBGM();
        NavigationHelper.GoToScene<LevelEditorScene>(new SceneParameterBase { isEnableLoading = false });
        SceneObject.Destroy();
    }
}
