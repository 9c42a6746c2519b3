namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Hands out places on the ground in rows: each row runs to the right, and the next lies nearer.</summary>
public sealed class SpawnGrid(Transform root, float spaceX, float spaceZ, float rowLimit)
{
    private int rowCount, colCount;

    public Vector3 Next()
    {
        var place = new Vector3(root.Position.X + spaceX * rowCount, 0, root.Position.Z - spaceZ * colCount);
        if (++rowCount >= rowLimit) (rowCount, colCount) = (0, colCount + 1);
        return place;
    }
}
