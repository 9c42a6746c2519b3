/*
 * Carries out the menu commands that read or write files, ask questions or leave the editor. They
 * chain through callbacks: WhenSaved settles unsaved changes before a stage is replaced or left,
 * and Save runs its continuation after a successful write. A save that fails ends the chain there.
 * Editing reads the window anew on each use, since Show puts another StageEditing in place between
 * the steps of New.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The commands that deal with files and leave the stage. They ask before anything is lost.</summary>
public sealed class EditorCommands(EditorWindow window, Prompt prompt)
{
    private StageEditing? Editing => window.Editing;

    public void Open() => WhenSaved(() =>
    {
        var (names, titles) = (StageFile.Names.ToList(), StageTables.StageNames());
        prompt.Choose("ステージを開く", names.ConvertAll(name => $"{name}　{titles[$"{Spelling.NewStage(name).id}"].FirstOrDefault()}"), i =>
        {
            // A document that can't be opened doesn't reach Show, so the current stage stays open
            // and the problems are listed.
            var problems = new ContentProblems();
            if (StageDocument.Open(names[i], problems) is { } document) window.Show(document);
            else window.Tell(problems.ConvertAll(problem => StageChecks.Of(problem)));
        });
    });

    public void New() => WhenSaved(() => AskForNew(null, ""));

    /// <summary>
    /// Each change builds the dialog anew: the id is kept in EditorMemory, while the base and the
    /// complaint go along as arguments. So an answer such as "0" brings the dialog back with the id
    /// still typed.
    /// </summary>
    private void AskForNew(string? baseName, string complaint)
    {
        var (memory, names) = (EditorMemory.Current, StageFile.Names.ToList());
        var id = new Cell(memory.NewStageId, 2, Type: typed =>
        {
            memory.NewStageId = typed;
            AskForNew(baseName, "");
        });
        // Entry 0 means no base, so entry 3 is names[2].
        var choose = Cell.Button(baseName ?? "（なし）", weight: 2, press: () =>
            prompt.Choose("ベースにするステージ", ["（なし）", .. names], i => AskForNew(i == 0 ? null : names[i - 1], "")));
        prompt.Show("新しいステージ", [new(0, new Cell("ステージID"), id), new(0, new Cell("ベース"), choose), new(0, new Cell(complaint))],
            prompt.Answer("作る", () =>
            {
                var baseSheet = baseName is null ? null : new StageFile(baseName).Read([]);
                if (!int.TryParse(memory.NewStageId, out var number) || number <= 0) AskForNew(baseName, "IDは 1 以上の整数にしてください．");
                else if (names.Contains(ResourceSetting.Text.GetStageName(number))) AskForNew(baseName, "このIDのステージはもうあります．");
                else if (baseName is not null && baseSheet is not { Stage.baseDataName: "" }) AskForNew(baseName, "このステージはベースにできません．");
                else
                {
                    // Show has to come first, since the steps after it work on the window's new
                    // Editing.
                    window.Show(StageDocument.New(number, baseSheet));
                    if (baseSheet is not null) AddRows();
                    else
                        AddField(then: () => AddRows(() =>
                        {
                            // The tables have enemies for the stage only now.
                            Editing!.AddOpponents();
                            // AddRows saved before it wrote the rows, so the opponents added since
                            // need a save of their own.
                            Save();
                        }));
                }
            }));
    }

    public void AddField(Action? then = null)
    {
        var sceneries = Content.Sceneries.SceneriesStep.All.ToList();
        // Side and Far are doubled for the label as for the field: 10 and 30 give 20 × 60.
        var labels = sceneries.ConvertAll(one =>
            $"{window.Palette.LabelOf(FieldLayout.SceneryPrefix + one.Name)}　{2 * one.Side} × {2 * one.Far}");
        prompt.Choose("フィールドの背景", labels, i =>
        {
            Editing!.AddField(sceneries[i].Name, new(2 * sceneries[i].Side, 2 * sceneries[i].Far));
            // AddField leaves the new field selected. It is kept here so that the view ends on it,
            // whatever AddOpponents selects.
            var field = Editing.Selected;
            Editing.AddOpponents();
            window.Select(field, isLookedAt: true);
            then?.Invoke();
        });
    }

    /// <summary>Saves first, since rows without a sheet would offer players a stage that isn't there.</summary>
    public void AddRows() => AddRows(then: null);

    /// <summary>
    /// Saves, adds the rows, then runs what follows, which is skipped when the rows could not be
    /// added. A stage that has its row needs no other to copy from and passes null.
    /// </summary>
    private void AddRows(Action? then)
    {
        var (editing, stages) = (Editing!, StageTables.StageNames().ToList());
        if (editing.Tables.HasStageRow) Write(null);
        else
            prompt.Choose("表の行（敵・ドロップ・報酬）を写すステージ", stages.ConvertAll(stage => $"{stage.Key}　{stage.First()}"),
                i => Write(int.Parse(stages[i].Key)));

        void Write(int? modelId) => Save(() =>
        {
            if (editing.AddRows(modelId)) then?.Invoke();
        });
    }

    public void CreateTerrain()
    {
        var textures = TerrainPieces.Textures.ToList();
        prompt.Choose("地面のテクスチャ", textures.ConvertAll(window.Palette.LabelOf), i => AskForSize(textures[i], "4", "8", ""));
    }

    /// <summary>
    /// Typing in one field rebuilds the dialog with the other's text unchanged. The sizes stay text
    /// until the answer, so unfinished input is kept.
    /// </summary>
    private void AskForSize(string texture, string width, string length, string complaint) => prompt.Show(
        $"{window.Palette.LabelOf(texture)}の地面",
        [
            new(0, new Cell("幅"), new Cell(width, 2, Type: typed => AskForSize(texture, typed, length, ""))),
            new(0, new Cell("奥行き"), new Cell(length, 2, Type: typed => AskForSize(texture, width, typed, ""))), new(0, new Cell(complaint)),
        ],
        prompt.Answer("作る", () =>
        {
            // Whole numbers from 1 to 200 pass; "0", "4.5" or "201" bring the dialog back with the
            // complaint.
            if (int.TryParse(width, out var x) && int.TryParse(length, out var z) && x is > 0 and <= 200 && z is > 0 and <= 200)
                Editing!.Write(() => window.Take(window.Palette.Terrain(TerrainPieces.Create(texture, x, z))));
            else AskForSize(texture, width, length, "幅と奥行きは 1 から 200 の整数にしてください．");
        }));

    public void WriteReports() => Editing!.Write(() =>
        prompt.Show("書き出しました", StageReports.Write(Editing.Tree.Stage).Select(file => new Row(0, new Cell(file)) { Height = 48 })));

    public void RemoveAll() => prompt.Ask("すべて削除", "フィールドとイベントをすべて削除します．「元に戻す」で戻せます．",
        prompt.Answer("削除する", Editing!.RemoveAll));

    /// <param name="then">Runs once the stage is saved.</param>
    public void Save(Action? then = null)
    {
        // Without a stage nothing is saved, and the continuation doesn't run.
        if (Editing is not { } editing) return;
        if (!editing.Document.File.HasChangedOnDisk) Write();
        else prompt.Ask("ファイルが書き換えられています", "開いたあとで，ほかのプログラムがこのファイルを変更しました．", prompt.Answer("上書きする", Write));

        void Write()
        {
            if (editing.Save()) then?.Invoke();
        }
    }

    /// <summary>Saves, and plays what the file then holds.</summary>
    public void Play() => Save(() =>
    {
        if (StageTables.Compile(out var problems) is not { } tables)
        {
            window.Tell(problems.ConvertAll(problem => StageChecks.Of(problem)));
            return;
        }
        window.Tell([]);
        var (hasRows, errors) = (Editing!.Tables.HasStageRow, Editing.Messages.Count(message => message.Level == LogLevel.Error));
        // A stage without a row starts without this question, however many errors it has, and gets
        // null for its tables.
        if (errors == 0 || !hasRows) Start();
        else prompt.Ask($"エラーが {errors} 件あります", "このままではクリアできないか，読み込みに失敗するかもしれません．", prompt.Answer("プレイする", Start));

        void Start()
        {
            window.Leave();
            StageTrial.Start(Editing.Document, hasRows ? tables : null);
        }
    });

    public void Exit() => WhenSaved(() =>
    {
        window.Leave();
        // With no document remembered, the window's Started offers the list of stages next time.
        EditorMemory.Current.Document = null;
        WideWindow.Close();
        // CommonUI runs the routine, as Leave has just made the window inactive.
        CommonUI.Instance.StartRoutine(GoToTitle());
    });

    /// <summary>The editor answers before the change of scenes that has brought it has ended.</summary>
    private static IEnumerator GoToTitle()
    {
        yield return NavigationHelper.WaitSceneTransition();
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableLoading = false });
    }

    /// <summary>Runs at once when nothing is unsaved, and else when the designer has decided.</summary>
    public void WhenSaved(Action go)
    {
        // Having no stage open counts as having nothing unsaved.
        if (Editing is not { Document.IsSaved: false }) go();
        else
            prompt.Ask("保存していない変更があります", $"{Editing.Document.File.Name} の変更を保存しますか？",
                prompt.Answer("保存しない", go, CellLook.Button), prompt.Answer("保存する", () => Save(go)));
    }
}
