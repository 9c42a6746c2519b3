/*
 * Shows the cannon's landing points as orange balls under the event and stores where they end up.
 * FindObject makes a ball for each stored point, and UpdateDependentData reads the balls back by
 * index. Every change to their number goes through SetMarkers, which rebuilds them all.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that fires the big cannon. Its landing points are balls below it, which can be dragged.</summary>
public sealed class BigCannonEventModel : EventModel<BigCannonEventData>, IDependent
{
    private const int MostPoints = 100;

    [Inspected(nameof(BigCannonEventData.bigCannonUniqueId))] public BigCannonGimmickModel? bigCannon;
    public SceneObject?[] targetPointArray = [];

    /// <summary>The markers that stay keep their places, and new ones begin at the event's.</summary>
    [Inspected(nameof(BigCannonEventData.targetPointVecArray))]
    public int TargetPointCount
    {
        get => targetPointArray.Length;
        // An entered 150 becomes 100, and -3 becomes 0. Points loaded by FindObject don't pass
        // through this limit.
        set => SetMarkers(Enumerable.Range(0, Math.Clamp(value, 0, MostPoints))
            .Select(i => targetPointArray.ElementAtOrDefault(i) is SceneObject marker ? marker.Transform.Position : Transform.Position));
    }

    public void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is null) return;
        // A point's Y is the Z of the scene: (3, 5) puts a ball at (3, 0, 5).
        SetMarkers(data.targetPointVecArray.Select(point => new Vector3(point.X, 0, point.Y)));
        bigCannon = objects.Named<BigCannonGimmickModel>(data.bigCannonUniqueId);
    }

    /// <summary>Makes a new marker for each slot, all at the event's own place.</summary>
    [Inspected]
    public void SetupTargetPoint() => SetMarkers(targetPointArray.Select(_ => Transform.Position));

    public void UpdateDependentData()
    {
        // The old points are kept at hand, because the loop needs them after the record has got
        // its new array.
        var stored = data.targetPointVecArray;
        data.targetPointVecArray = new Vector2[targetPointArray.Length];
        foreach (var (i, marker) in targetPointArray.Index())
        {
            // A slot without a marker stays (0, 0), so the points after it keep their index.
            if (!marker.Exists())
            {
                PassLog.Error("大型大砲イベントの着弾位置の配列が正しくセットされていません．", this);
                continue;
            }
            // A slot beyond the stored points gets (0, 0) as its old point.
            var old = stored.ElementAtOrDefault(i);
            var place = Settled(new(old.X, 0, old.Y), marker.Transform.Position with { Y = 0 });
            data.targetPointVecArray[i] = new(place.X, place.Z);
        }
        data.bigCannonUniqueId = GetUniqueIdOfModel(bigCannon, "大型大砲が正しくセットされていません．");
    }

    private void SetMarkers(IEnumerable<Vector3> places)
    {
        // The places must be read before the old markers are destroyed, since the sequence is lazy
        // and may take its positions from them.
        var wanted = places.ToList();
        // This removes all children of the event's scene object, whatever they are.
        DestroyImmediate(SceneObject.Children.Reverse());
        targetPointArray = [.. wanted.Select((place, i) =>
        {
            var marker = new SceneObject($"Sphere_{i}", SceneObject);
            var ball = marker.AddComponent<MeshRenderer>();
            (ball.Shape, ball.OwnMaterial().Colour) = (MeshShape.Sphere, new(0.9f, 0.4f, 0.15f));
            marker.Transform.Position = place;
            return marker;
        })];
    }
}
