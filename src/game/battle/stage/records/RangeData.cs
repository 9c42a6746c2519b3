namespace ONYR.Battle.Stage;

/// <summary>A rectangle that helps while a field is edited.</summary>
public sealed class RangeData : ObjectDataBase
{
    public float gridSize = 1;
    public float width;
    public float height;
}
