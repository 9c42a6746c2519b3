namespace ONYR.Tool.LevelEditor;

/// <summary>
/// Makes the rows of the stage's tree. Fields and containers fold, and what a field's short words have made starts folded.
/// </summary>
public sealed class Hierarchy(StagePalette palette)
{
    /// <summary>The branches that are not as they start, by their paths.</summary>
    private readonly HashSet<string> turned = [];
    private List<Row> rows = [];

    /// <summary>The place of the selection among the rows; -1 while it is folded away.</summary>
    public int SelectedRow { get; private set; }

    /// <summary>Unfolds the way to an object, and a field itself.</summary>
    public void Unfold(SceneObject selected)
    {
        for (var branch = selected is { Parent.Parent: null } ? selected : selected.Parent; branch.Exists(); branch = branch.Parent)
            if (!IsOpen(branch)) Turn(branch);
    }

    public List<Row> Rows(StageEditing editing, SceneView view, Action<ObjectModelBase> click)
    {
        (rows, SelectedRow) = ([], -1);
        Add(editing.Tree.Stage.SceneObject, 0);
        return rows;

        void Add(SceneObject thing, int depth)
        {
            var model = thing.GetComponent<ObjectModelBase>();
            if (!model.Exists() && !thing.GetComponentInChildren<ObjectModelBase>().Exists()) return;
            var isLeaf = model is BattleFieldElementModelBase or RangeModel;
            // The stage's own models need no heading of their own.
            var isPlain = thing.Name == LevelEditorDefine.OVERRIDE_BRANCH_NAME;
            if (model == editing.Selected) SelectedRow = rows.Count;
            if (!isPlain)
                rows.Add(new(depth, [.. model.Exists() ? CellsOf(model) : [Fold(thing, palette.LabelOf(thing.Name), 1)]]));
            if (isLeaf || !IsOpen(thing)) return;
            foreach (var child in thing.Children)
                Add(child, isPlain || depth == 0 && child.GetComponent<BattleFieldModel>().Exists() ? depth : depth + 1);
        }

        IEnumerable<Cell> CellsOf(ObjectModelBase model)
        {
            var text = model is BattleFieldElementModelBase element
                ? $"{StageTree.NameOf(model)}　{palette.KindOf(element.ElementData, editing.Tables)}"
                : palette.LabelOf(model.Name);
            var look = model == editing.Selected ? CellLook.ChosenLine
                : StageTree.IsOfBase(model) || view.IsHidden(model) ? CellLook.SoftLine
                : CellLook.Line;
            if (model is BattleFieldModel) yield return Fold(model.SceneObject, "", 0.12f);
            yield return new(text, 1, () => click(model), Look: look);
        }
    }

    private Cell Fold(SceneObject branch, string text, float weight) =>
        new((IsOpen(branch) ? "▼ " : "▶ ") + text, weight, () => Turn(branch), Look: CellLook.Soft);

    private bool IsOpen(SceneObject branch) => turned.Contains(branch.FullName()) != (branch.Name is not
        ("Ranges" or "Terrain" or "BattleFieldObject" or "Collider" or "PlayerSetPosition"));

    private void Turn(SceneObject branch)
    {
        if (!turned.Remove(branch.FullName())) turned.Add(branch.FullName());
    }
}
