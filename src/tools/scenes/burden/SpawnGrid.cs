namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Hands out places on the ground in rows: each row runs to the right, and the next lies nearer.</summary>
public sealed class SpawnGrid(Transform root, float spaceX, float spaceZ, float rowLimit)
{
    private int column, row;

    public Vector3 Next()
    {
        var place = new Vector3(root.Position.X + spaceX * column, 0, root.Position.Z - spaceZ * row);
        if (++column >= rowLimit) (column, row) = (0, row + 1);
        return place;
    }
}
