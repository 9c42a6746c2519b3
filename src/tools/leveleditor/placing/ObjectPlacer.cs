namespace ONYR.Tool.LevelEditor;

/// <summary>
/// The tool that places copies: what can be copied and below which parents, in named groups, and the grid that it snaps to.
/// </summary>
public sealed class ObjectPlacer : ComponentBase
{
    public sealed record Entry(SceneObject Object)
    {
        public bool IsSelected { get; set; }
    }

    public sealed record Group(string Name, List<Entry> Placeables, List<Entry> Parents);

    /// <summary>The palette offers what they can place. Nobody reads their parents, names and selections at present.</summary>
    public List<Group> Groups { get; set; } = [];

    /// <summary>The step of the grid on the ground.</summary>
    [Authored] public float Snap { get; set; } = 0.5f;

    /// <summary>The nearest point of the grid.</summary>
    public Vector3 Snapped(Vector3 place) => (Vector3.Round(place / Snap) * Snap) with { Y = place.Y };
}
