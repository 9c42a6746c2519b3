namespace ONYR.Tool.LevelEditor;

/// <summary>The model of one of a field's three ranges. The grid on its object gives its size.</summary>
public sealed class RangeModel : ObjectModelBase
{
    public RangeData data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (RangeData)value; }

    /// <summary>Which range of its field it is, by its object's name; none for any other name.</summary>
    public RangeKind? Kind =>
        Enum.GetValues<RangeKind>().Cast<RangeKind?>().FirstOrDefault(kind => kind!.Value.SnakeToPascalCase() == Name);

    private GridDrawer Grid => GetComponent<GridDrawer>()!;

    /// <summary>The grid that the record asks for.</summary>
    private (float Size, int Across, int Up) Cells
    {
        get
        {
            var size = data.gridSize == 0 ? 1 : data.gridSize;
            return (size, (int)MathF.Round(data.width / size), (int)MathF.Round(data.height / size));
        }
    }

    /// <summary>Nobody calls it at present.</summary>
    public RangeData GetData() => data;

    public override void UpdateData()
    {
        base.UpdateData();
        var (size, across, up) = (Grid.gridSize, Grid.horizontalSize, Grid.verticalSize);
        if ((size, across, up) != Cells) (data.gridSize, data.width, data.height) = (size, size * across, size * up);
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        (Grid.gridSize, Grid.horizontalSize, Grid.verticalSize) = Cells;
    }
}
