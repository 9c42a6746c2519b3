/*
 * Lays out the panels beside the scene view and turns clicks and keys into work on the current
 * StageEditing. OnGUI rebuilds the rows when they are out of date, draws the panels, and runs the
 * pressed cell's action last. Show is the way in for a stage: it replaces Editing and resets the
 * view and the selection. Placing and picking are modes that exclude each other, and they decide
 * what a click in the scene does. EditorCommands handles files and dialogs and calls back into
 * Show, Tell, Select and Leave.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The editor's window: commands, hierarchy and palette left of the scene view, inspector and messages right of it.</summary>
public sealed class EditorWindow : ComponentBase, IGUIRenderer, IAsking
{
    private const float Top = 8, Bottom = 1128, CommandsHeight = 216, MessagesHeight = 280;

    private readonly RowPanel commandRows = new(), hierarchyRows = new(), paletteRows = new(), inspectorRows = new(), messageRows = new();
    private EditorCommands commands = null!;
    private Hierarchy hierarchy = null!;
    private List<StageMessage> fileMessages = [];
    /// <summary>
    /// The kind of model that is wanted and who receives it; null while nothing is being picked.
    /// </summary>
    private (Type Kind, Action<ObjectModelBase> Take)? picking;
    /// <summary>
    /// The selection that the rows were last built for. MakeRows compares it with the present one
    /// to decide on unfolding and scrolling.
    /// </summary>
    private ObjectModelBase? inspected;
    /// <summary>
    /// The Editing.Version that the rows show, with 0 for no stage. Setting it to -1 asks for new
    /// rows after changes that the version may not count.
    /// </summary>
    private int shownVersion = -1;

    [Authored] public SceneView View { get; set; } = null!;
    [Authored] public Prompt Prompt { get; set; } = null!;

    /// <summary>None until a stage is opened.</summary>
    public StageEditing? Editing { get; private set; }
    public StagePalette Palette { get; private set; } = null!;

    /// <summary>What each click into the view puts there.</summary>
    public StagePalette.Item? Placing { get; private set; }
    public bool IsPicking => picking is not null;

    protected override void Created()
    {
        Palette = new();
        (commands, hierarchy) = (new(this, Prompt), new(Palette));
        GUICanvas.Add(this, order: -2);
        WideWindow.Open();
        // Refuses each request to quit and leaves it to WhenSaved to call Quit, at once or after
        // the designer's answer.
        World.Current.MayQuit = () =>
        {
            commands.WhenSaved(World.Current.Quit);
            return false;
        };
        // The right mouse button moves the view here.
        if (DebugMenu.Validation()) DebugMenu.Instance.IsEnableMenuControl = false;
    }

    protected override void Started()
    {
        StartRoutine(Uncover());
        var (document, selectedId) = (EditorMemory.Current.Document, EditorMemory.Current.SelectedId);
        if (document is null) commands.Open();
        else Show(document, selectedId);
    }

    protected override void Destroyed()
    {
        // The delegate belongs to this window and refuses to quit by itself, so it must not
        // outlast the window.
        World.Current.MayQuit = null;
        if (DebugMenu.Validation()) DebugMenu.Instance.IsEnableMenuControl = true;
    }

    private static IEnumerator Uncover()
    {
        // Waits for a fade that is still running, so that the two don't overlap.
        yield return CommonUI.WaitFadeProcess();
        yield return CommonUI.PlayFadeInAsync(ScreenFader.FADE_DEFAULT_VALUE);
    }

    /// <summary>
    /// The tuple's right side is evaluated before anything is assigned. If the constructor throws,
    /// Editing stays null and the memory keeps its earlier document.
    /// </summary>
    public void Show(StageDocument document, int selectedId = 0)
    {
        // If the new stage fails, nothing may edit or save the old one, whose objects have gone by then.
        Editing = null;
        (Editing, EditorMemory.Current.Document, fileMessages, Placing, picking) = (new(document), document, [], null, null);
        // The remembered id may no longer lead to an element. Then the first field is selected, or
        // the stage itself if it has no fields.
        var first = Editing.Tree.Find(selectedId) is BattleFieldElementModelBase again ? again
            : Editing.Tree.Stage.Fields.FirstOrDefault() as ObjectModelBase;
        hierarchyRows.ScrollToTop();
        // Reset puts the view back on the stage, so it has to come before Select, whose LookAt may
        // move it on.
        View.Reset(Editing);
        Select(first.Exists() ? first : Editing.Tree.Stage, isLookedAt: true);
    }

    /// <summary>Lists the faults of a file that could not be opened, or of the tables.</summary>
    public void Tell(List<StageMessage> messages) => (fileMessages, shownVersion) = (messages, -1);

    /// <summary>Another scene is on its way: nothing answers any more.</summary>
    public void Leave()
    {
        EditorMemory.Current.SelectedId = Editing?.Selected.UniqueId ?? 0;
        IsActive = false;
    }

    public void Choose(string title, IReadOnlyList<string> labels, Action<int> chosen) => Prompt.Choose(title, labels, chosen);

    /// <summary>
    /// Ends placing, because SceneView.Press looks at Placing before it selects: the click would
    /// put down an object instead of picking one.
    /// </summary>
    public void Pick(Type kind, Action<ObjectModelBase> picked) => (picking, Placing) = ((kind, picked), null);

    /// <summary>Selects a model, or hands it to the reference that is being picked.</summary>
    public void Select(ObjectModelBase model, bool isLookedAt)
    {
        shownVersion = -1;
        if (picking is var (kind, take))
        {
            // A model of the wrong kind is ignored and the pick goes on.
            if (!kind.IsInstanceOfType(model)) return;
            // Cleared before the call, so that the receiver can select something or start another
            // pick itself.
            picking = null;
            take(model);
            return;
        }
        Editing!.Selected = model;
        if (isLookedAt) View.LookAt(model);
    }

    /// <summary>Holds an item for the next clicks. An event has no place, so it is added at once, to the selection's field.</summary>
    public void Take(StagePalette.Item item)
    {
        (Placing, picking) = (item.Label == Placing?.Label ? null : item, null);
        // An event is added with no place, and Step lets go of it again, so a second click on it
        // adds another instead of putting it down. For anything else the record made here is
        // dropped, and Place makes one for each click.
        if (item.Make(Editing!.Field) is EventDataBase record) Step(() => Editing.Add(record, Editing.Field, null, item.Stem));
    }

    /// <summary>Puts what the palette holds. Further copies join the first one's set.</summary>
    public void Place(BattleFieldModel field, Vector3 place)
    {
        if (Placing is not { } item || item.Make(field) is not { } record) return;
        // A double click would hide one copy in the other.
        if (item.Fellow.Exists() && Maths.Same(item.Fellow.Transform.Position, place)) return;
        // The copy just added becomes the Fellow. The next click hands it to Add, and the test
        // above compares the new place with this latest copy.
        Placing = item with { Fellow = Editing!.Add(record, field, place, item.Stem, item.Fellow) };
    }

    protected override void Frame()
    {
        var isCommand = Input.IsHeld(Key.Control) || Input.IsHeld(Key.Command);
        // A field that is typed in keeps the keys that it can use.
        var leavesField = Input.WasPressed(Key.F5) || isCommand && Input.WasPressed(Key.S);
        // While a text field is in use, F5 and save still work, but Delete, for instance, erases
        // text and not the selected object.
        if (Input.Pressed.Count == 0 || Input.TextField is not null && !leavesField) return;
        shownVersion = -1;
        // Comes before the checks below, so that Escape also works while a question is open.
        if (Input.WasPressed(Key.Escape))
        {
            (Placing, picking) = (null, null);
            Prompt.Close();
        }
        // A shortcut must not change the stage under an open question or in the middle of a drag.
        if (Prompt.IsOpen || Editing is null || View.IsDragging) return;
        if (isCommand)
        {
            if (Input.WasPressed(Key.Z)) Step(Input.IsHeld(Key.Shift) ? Editing.Redo : Editing.Undo);
            if (Input.WasPressed(Key.Y)) Step(Editing.Redo);
            if (Input.WasPressed(Key.D)) Step(Editing.Duplicate);
            // Saving doesn't go through Step, so the item in hand stays there.
            if (Input.WasPressed(Key.S)) commands.Save();
        }
        else if (Input.WasPressed(Key.Delete)) Step(Editing.Delete);
        else if (Input.WasPressed(Key.V)) View.IsFromAbove = !View.IsFromAbove;
        else if (Input.WasPressed(Key.F5)) commands.Play();
    }

    public void OnGUI()
    {
        // No stage counts as version 0, just as MakeRows stores it; otherwise the rows would be
        // rebuilt at each call.
        if (shownVersion != (Editing?.Version ?? 0) || GUI.Changed) MakeRows();
        var side = WideWindow.Side;
        // The scene lies between x 0 and 640, with the panels outside. With a side of 320, left is
        // -312 and split 186, so the hierarchy is 178 wide and the palette begins at -126.
        var (left, split, right) = (8 - side, MathF.Round(side * 0.58f), 648f);
        GUI.Box(new(-640, -2, 640, 1140), "", new(RowPanel.Ground, default), takesTouches: true);
        GUI.Box(new(640, -2, 640, 1140), "", new(RowPanel.Ground, default), takesTouches: true);
        // Draw hands back the pressed cell's action or null. It is held until all panels are
        // drawn, since it may replace the rows or leave the editor.
        var done = commandRows.DrawFixed(new(left, Top, side - 16, CommandsHeight));
        done = hierarchyRows.Draw(new(left, CommandsHeight, split - 8, Bottom - CommandsHeight)) ?? done;
        done = paletteRows.Draw(new(left + split, CommandsHeight, side - split - 8, Bottom - CommandsHeight)) ?? done;
        // The inspector is 1128 - 280 - 16 = 832 high and ends at 840, which leaves a gap of 8
        // above the messages at 848.
        done = inspectorRows.Draw(new(right, Top, side - 12, Bottom - MessagesHeight - 2 * Top)) ?? done;
        done = messageRows.Draw(new(right, Bottom - MessagesHeight, side - 12, MessagesHeight)) ?? done;
        // An answer to a question changes what is shown here.
        if (done is not null || Prompt.IsOpen) shownVersion = -1;
        done?.Invoke();
    }

    /// <summary>A command after which the object that a pick or the palette was meant for may be gone.</summary>
    private void Step(Action command)
    {
        (Placing, picking) = (null, null);
        // Runs after the modes are cleared: a message's click can thus select its model, where a
        // pending pick would have received it.
        command();
    }

    private void MakeRows()
    {
        shownVersion = Editing?.Version ?? 0;
        commandRows.Rows = CommandRows();
        // Union lists a message once when the file and the stage both report it.
        messageRows.Rows = MessageRows([.. fileMessages.Union(Editing?.Messages ?? [])]);
        // Messages and commands are set by now, so the faults of a file that didn't open can be
        // read without a stage.
        if (Editing is null)
        {
            hierarchyRows.Rows = paletteRows.Rows = inspectorRows.Rows = [];
            return;
        }
        // A model that no longer exists counts as another one, even before the selection is
        // compared.
        var isAnother = !inspected.Exists() || inspected != Editing.Selected;
        // Unfolded before the hierarchy's rows are made, so that the selected row is among them
        // for Reveal.
        if (isAnother) hierarchy.Unfold(Editing.Selected.SceneObject);
        // If the model inspected before is gone, the inspector keeps its scroll position.
        if (isAnother && inspected.Exists()) inspectorRows.ScrollToTop();
        inspected = Editing.Selected;
        hierarchyRows.Rows = hierarchy.Rows(Editing, View, model => Select(model, isLookedAt: true));
        // Done on a new selection and not at each rebuild, which would pull the list back while
        // the designer scrolls.
        if (isAnother) hierarchyRows.Reveal(hierarchy.SelectedRow, Bottom - CommandsHeight);
        inspectorRows.Rows = new Inspector(Editing, Palette, this).Rows();
        paletteRows.Rows = PaletteRows(Editing);
    }

    private List<Row> CommandRows()
    {
        // May be null in spite of the "!". The conditions below test isOpen or isElement first,
        // and a disabled button has no action to run.
        var (editing, isOpen) = (Editing!, Editing is not null);
        var isElement = Editing?.Selected is BattleFieldElementModelBase;
        var title = !isOpen ? "レベルエディタ" : $"レベルエディタ　{editing.Document.File.Name}　{(editing.Document.IsSaved ? "保存済み" : "＊未保存")}";
        Cell[][] lines =
        [
            [
                Cell.Button("新規", commands.New), Cell.Button("開く", commands.Open), Cell.Button("保存", () => commands.Save(), isOpen),
                Cell.Button("プレイ", commands.Play, isOpen) with { Look = isOpen ? CellLook.Main : CellLook.Off },
                Cell.Button("終了", commands.Exit),
            ],
            [
                Cell.Button("元に戻す", () => Step(editing.Undo), isOpen && editing.Document.CanUndo),
                Cell.Button("やり直す", () => Step(editing.Redo), isOpen && editing.Document.CanRedo),
                Cell.Button("複製する", () => Step(editing.Duplicate), isElement),
                Cell.Button("削除", () => Step(editing.Delete), isOpen && editing.CanDelete),
                Cell.Button(isElement && View.IsHidden(editing.Selected) ? "見せる" : "隠す", () => View.Hide(editing.Selected), isElement),
            ],
            [
                Cell.Button("フィールドを追加", () => Step(() => commands.AddField()), isOpen, 2),
                Cell.Button("すべて削除", () => Step(commands.RemoveAll), isOpen),
                Cell.Button("チェック", () => editing.Check(), isOpen),
                Cell.Choice("真上から", View.IsFromAbove, () => View.IsFromAbove = !View.IsFromAbove),
            ],
            [
                Cell.Button("表の行を作る", () => Step(commands.AddRows), isOpen),
                Cell.Button("地面を作る", () => Step(commands.CreateTerrain), isOpen),
                Cell.Button("CSVに書き出す", () => Step(commands.WriteReports), isOpen),
            ],
        ];
        return [Row.Heading(title) with { Height = 38 }, .. lines.Select(cells => new Row(0, cells) { Height = 40 })];
    }

    private List<Row> PaletteRows(StageEditing editing)
    {
        var memory = EditorMemory.Current;
        // The tabs are laid out three to a row, so seven headings would give rows of 3, 3 and 1.
        var tabs = StagePalette.Headings
            .Select((text, i) => Cell.Choice(text, i == memory.PaletteHeading, () => memory.PaletteHeading = i));
        // The item in hand is found by its label, since Place replaces Placing with a copy that
        // carries a Fellow.
        return
        [
            .. tabs.Chunk(3).Select(cells => new Row(0, cells)),
            .. Palette.Under(memory.PaletteHeading, editing).Select(item => new Row(0, new Cell("＋ " + item.Label, 1, () => Take(item),
                Look: item.Label == Placing?.Label ? CellLook.ChosenLine : CellLook.Line))),
        ];
    }

    private List<Row> MessageRows(List<StageMessage> messages)
    {
        // Whatever isn't an error counts as a warning: 10 messages with 3 errors show 3 and 7.
        var errors = messages.Count(message => message.Level == LogLevel.Error);
        // False sorts before true, so errors come first, and the stable sort keeps the order
        // within both groups.
        return
        [
            Row.Heading($"チェック結果　エラー {errors}　注意 {messages.Count - errors}"),
            .. messages.OrderBy(message => message.Level != LogLevel.Error).Select(message =>
            {
                var model = message.About.Exists() ? message.About.GetComponent<ObjectModelBase>() : null;
                // The message's own place wins; the model's name fills in when it is empty.
                var place = message.Place.Length > 0 || !model.Exists() ? message.Place : PlaceOf(model);
                return new Row(0, new Cell($"{place}　{message.Text}", 1, () =>
                {
                    // Tested again at the click, as the model may have gone since the row was
                    // made.
                    if (model.Exists()) Step(() => Select(model, isLookedAt: true));
                }, Look: message.Level == LogLevel.Error ? CellLook.Error : CellLook.Warning)) { Height = 46 };
            }),
        ];

        // The field's name goes in front unless the model is the field itself or lies in none.
        static string PlaceOf(ObjectModelBase model) =>
            model.GetComponentInParent<BattleFieldModel>() is BattleFieldModel field && field != model
                ? $"{field.Name}/{StageTree.NameOf(model)}"
                : StageTree.NameOf(model);
    }
}
