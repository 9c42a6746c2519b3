namespace Widget.Extensions;

/// <summary>Stretches the cells of the grid on its object from the layout's base size to the screen.</summary>
public sealed class UIGridAdjuster : ComponentBase
{
    [Authored] public float CellWidth { get; set; } = 200;
    [Authored] public float CellHeight { get; set; } = 200;

    protected override void Started() => SafeReposition();

    public void SafeReposition()
    {
        if (GetComponentInParent<UIRootAdjuster>() is not UIRootAdjuster root || GetComponent<Grid>() is not Grid grid) return;
        grid.CellWidth = Math.Max(0, CellWidth) * root.ScreenWidth / root.BaseWidth;
        grid.CellHeight = Math.Max(0, CellHeight) * root.ScreenHeight / root.BaseHeight;
        grid.LayOut();
    }
}
