/*
 * Finds the touch area that a screen point hits. Areas add themselves when enabled and leave when
 * disabled; At goes through the cameras, and Front sends a ray from each through the areas and
 * keeps the foremost by DrawPlace.
 */
namespace ONYR.Engine;

/// <summary>All live touch areas, and which of them lies in front.</summary>
internal sealed class TouchAreas
{
    private readonly List<TouchArea> areas = [];

    /// <summary>
    /// The result is dropped: what counts is that TouchEvents exists, whose constructor hooks its
    /// Advance into the input phase.
    /// </summary>
    public TouchAreas() => World.State<TouchEvents>();

    public void Add(TouchArea area) => areas.Add(area);
    public void Remove(TouchArea area) => areas.Remove(area);

    public TouchHit? At(Vector2 screenPoint, List<SceneObject>? except)
    {
        var order = World.State<DrawOrder>();
        order.Refresh();
        TouchHit? hit = null;
        var cameras = order.Cameras;
        for (var i = 0; i < cameras.Count; i++)
        {
            // The last drawn camera wins; equals are drawn in their order.
            var camera = cameras[i];
            // Only a hit shuts out lower cameras: with orders 0, 2, 1 the last is skipped if 2 hit
            // something, but asked if it didn't.
            if (hit is { } before && camera.Order < before.Camera.Order) continue;
            if (Front(camera, screenPoint, except) is { } found) hit = found;
        }
        return hit;
    }

    private TouchHit? Front(Camera camera, Vector2 screenPoint, List<SceneObject>? except)
    {
        var view = camera.ScreenToViewport(new(screenPoint, 0));
        if (view.X is < 0 or > 1 || view.Y is < 0 or > 1) return null;
        var ray = camera.ScreenToRay(screenPoint);
        TouchHit? front = null;
        var place = default(DrawPlace);
        for (var i = 0; i < areas.Count; i++)
        {
            var area = areas[i];
            if (!camera.Shows(area.SceneObject.Layer) || !area.IsHit(ray, out var point)) continue;
            if (except?.Contains(area.SceneObject) == true) continue;
            var own = DrawPlace.Of(area.SceneObject);
            if (own.Panel is { } panel && !panel.Shows(point)) continue;
            // On a tie between unrelated objects the later area in the list wins, because
            // IsInFrontOf then says true.
            if (front is not null && !own.IsInFrontOf(place)) continue;
            (front, place) = (new(area, camera, point), own);
        }
        return front;
    }
}
