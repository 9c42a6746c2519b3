/*
 * Draws the editor's marks in two ways: lines in the scene and labels on the GUI. AfterFrame
 * refills the line mesh each frame from the models' present positions, and OnGUI puts names and a
 * hint line over the picture. Both work from lists that Follow rebuilds only when the stage or its
 * version has changed. A change of selection therefore reaches the names and the referred elements
 * only with a new version, while colours and widths follow at once.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>Draws over the stage what has no body: rings below elements, boxes, the selection, what it refers to, and names.</summary>
public sealed class SceneMarkers : ComponentBase, IGUIRenderer
{
    /// <summary>
    /// An even number, so that a dashed ring closes evenly, with 12 dashes and 12 gaps.
    /// </summary>
    private const int RingSteps = 24;

    private static readonly Colour chosen = new(1, 0.85f, 0.3f), linked = new(0.45f, 0.9f, 1);

    private readonly LineMesh lines = [];
    private List<(BattleFieldElementModelBase Model, string Name)> elements = [];
    private List<BattleFieldElementModelBase> referred = [];
    private (StageEditing?, int) shown;

    [Authored] public EditorWindow Window { get; set; } = null!;

    private SceneView View => Window.View;

    protected override void Created()
    {
        // The renderer keeps this very list, so it is emptied and refilled, not replaced.
        GetComponent<LineMeshRenderer>()!.Mesh = lines;
        GUICanvas.Add(this, order: -3);
    }

    protected override void AfterFrame()
    {
        lines.Clear();
        if (Window.Editing is not { } editing) return;
        if (shown != (editing, editing.Version)) Follow(editing);
        var selected = editing.Selected;
        foreach (var (model, _) in elements)
        {
            // The list may be older than the scene, so a model can have been destroyed since
            // Follow ran.
            if (!model.Exists()) continue;
            var (colour, width) = model == selected ? (chosen, 4) : (ColourOf(model), 2f);
            // Colliders show their outline even when selected. Terrain and scenery get a ring only
            // while selected, and events are not in the list at all.
            if (model is ColliderModel box) AddBox(box, colour, width);
            else if (model is EnemyModel or GimmickModelBase or PlayerSetPositionModel or OccurSetPositionModel || model == selected)
                AddRing(model.Transform.Position, model == selected ? 1 : 0.8f, colour, width, model.ElementData.isAppearanceObject);
        }
        foreach (var model in referred)
        {
            if (!model.Exists()) continue;
            AddRing(model.Transform.Position, 1.2f, linked, 3);
            // Only a selected gimmick is joined by lines to what it refers to; for other elements
            // the rings must do.
            if (selected is GimmickModelBase) lines.Add(selected.Transform.Position, model.Transform.Position, linked, 2);
        }
        // For an action gimmick that names an object to occur, a line three units long starts at
        // the place of occurrence and points along its angle.
        if (selected is ActionGimmickModel { data: { occurObjectName.Length: > 0 } trap } && !View.IsDragging)
            lines.Add(trap.occurPosition,
                trap.occurPosition + Vector3.Transform(Vector3.UnitZ * 3, Maths.Euler(0, trap.occurAngle, 0)), chosen, 3);
        if (Window.Placing is not null && View.PlaceUnderMouse is { } place) AddRing(place, 0.5f, Colour.White, 3);
    }

    public void OnGUI()
    {
        var tag = new GUIStyle(Palette.Night, Palette.Paper, Pivot.Center, 14);
        foreach (var (model, name) in elements)
        {
            if (name.Length == 0 || !model.Exists()) continue;
            var at = View.Eye.WorldToViewport(model.Transform.Position);
            // A depth of 0 or less lies behind the camera, where the projected point would
            // mislead.
            if (at.Z <= 0 || !Rect.Unit.Contains(at.AsVector2())) continue;
            var width = 14 + 8 * name.Length;
            // The viewport counts upwards from 0 to 1, the GUI downwards on 640 by 1136. A model
            // at (0.5, 0.5) with a name of 4 letters gets a width of 46, and so a label at (297,
            // 582), 14 below its point.
            GUI.Label(new(MathF.Round(at.X * 640 - width / 2), MathF.Round((1 - at.Y) * 1136 + 14), width, 21), name,
                model == Window.Editing!.Selected ? tag with { Background = Palette.Gold, TextColour = Palette.Ink } : tag);
        }
        var isAsking = Window.IsPicking || Window.Placing is not null;
        GUI.Label(new(0, 1102, 640, 36),
            Window.IsPicking ? "参照する相手を，ここか階層でクリック　　Esc：やめる"
            : Window.Placing is not null ? "クリックした所に置きます　　Esc：やめる"
            : "ドラッグ：動かす　　右ドラッグ：視点　　ホイール：ズーム　　V：真上から",
            isAsking ? new(Palette.Gold, Palette.Ink, Pivot.Center, 17) : tag with { FontSize = 16 });
    }

    private void Follow(StageEditing editing)
    {
        shown = (editing, editing.Version);
        var all = editing.Tree.Elements;
        // Made into a list once, because it is searched again for each element.
        var references = StageReferences.Of(editing.Selected.ObjectDataBase).ToList();
        referred = all.FindAll(model => model is not EventModelBase && references.Exists(one => one.Names(model.ElementData)));
        // False sorts before true, so the selected element comes last and its marks and label are
        // added after the others. An empty name means no label, which leaves one label for each
        // set of enemies or gimmicks.
        elements =
        [
            .. all.Where(model => model is not EventModelBase && !View.IsHidden(model))
                .OrderBy(model => model == editing.Selected)
                .Select(model => (model, model == editing.Selected ? StageTree.NameOf(model)
                    : model is EnemyModel or GimmickModelBase && StageTree.SetOf(model)[0] == model ? model.SetName
                    : "")),
        ];
    }

    /// <summary>
    /// An element of the base stage is dimmed through its alpha: a solid collider goes from 0.4 to
    /// 0.18. Trigger areas share the last colour with the other kinds that have no case.
    /// </summary>
    private static Colour ColourOf(BattleFieldElementModelBase model) => (model switch
    {
        EnemyModel => new Colour(1, 0.35f, 0.3f),
        GimmickModelBase => new(0.6f, 0.95f, 0.5f),
        PlayerSetPositionModel => new(0.4f, 0.65f, 1),
        ColliderModel { data.isTrigger: false } => new(1, 1, 1, 0.4f),
        _ => new(0.9f, 0.55f, 1),
    }) * new Colour(1, 1, 1, StageTree.IsOfBase(model) ? 0.45f : 1);

    /// <param name="isDashed">For what is hidden until an event shows it.</param>
    private void AddRing(Vector3 middle, float radius, Colour colour, float width, bool isDashed = false)
    {
        for (var i = 0; i < RingSteps; i += isDashed ? 2 : 1) lines.Add(Point(i), Point(i + 1), colour, width);

        // The ring lies flat in X and Z. Step 24 is a full turn and meets step 0, so the last
        // piece closes it.
        Vector3 Point(int step) =>
            middle + new Vector3(MathF.Cos(MathF.Tau * step / RingSteps), 0, MathF.Sin(MathF.Tau * step / RingSteps)) * radius;
    }

    private void AddBox(ColliderModel box, Colour colour, float width)
    {
        for (var i = 0; i < 4; i++) lines.Add(Corner(i), Corner((i + 1) % 4), colour, width);

        // For i from 0 to 3 the signs of X and Z are (-, -), (-, +), (+, +), (+, -), which goes
        // around the box without crossing it. Y is set to 0 before the transform, so the outline
        // lies in the object's own ground plane, whatever the box's height.
        Vector3 Corner(int i) =>
            box.Transform.FromLocal((box.center + box.size * new Vector3(i / 2 - 0.5f, 0, (i + 1) / 2 % 2 - 0.5f)) with { Y = 0 });
    }
}
