namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>A spawner that plays something many times: on a grid, or from each character that was made.</summary>
public abstract class BattleBurdenGridView : ComponentBase
{
    [Authored] protected CheckBox fromCharaToggle { get; set; } = null!;
    [Authored] protected Button playButton { get; set; } = null!;
    [Authored] protected Button stopButton { get; set; } = null!;

    [Authored] private SceneObject createRoot { get; set; } = null!;
    [Authored] private TextInput countInput { get; set; } = null!;
    [Authored] private TextInput spaceXInput { get; set; } = null!;
    [Authored] private TextInput spaceZInput { get; set; } = null!;
    [Authored] private TextInput rowLimitInput { get; set; } = null!;

    protected static BattleCharacterController[] Characters =>
        [.. BattleBurdenSystemView.Instance.charaView.CreateCharaList.Where(chara => chara.Exists())];

    /// <summary>The places that the inputs give now; none when one of them is no number.</summary>
    protected Vector3[] GridPlaces()
    {
        if (!countInput.TryRead(out int count) || !spaceXInput.TryRead(out float spaceX) || !spaceZInput.TryRead(out float spaceZ)
            || !rowLimitInput.TryRead(out int rowLimit)) return [];
        var grid = new SpawnGrid(createRoot.Transform, spaceX, spaceZ, rowLimit);
        return [.. Enumerable.Range(0, Math.Max(0, count)).Select(_ => grid.Next())];
    }
}
