namespace ONYR.Engine;

/// <summary>
/// Passes presses, drags and wheel turns to the scroll views above the touched object, unless a component there takes drags itself.
/// The first movement decides between several: a vertical list inside a horizontal pager gets what goes up and down, the pager the rest.
/// </summary>
internal static class ScrollRouter
{
    /// <summary>True when that only stops what was running past.</summary>
    public static bool Press(Press press)
    {
        press.Scrolled = Above(press.Pressed);
        var isCatch = press.Scrolled.Exists(static view => view.RunsPast);
        foreach (var view in press.Scrolled) view.Press(true);
        return isCatch;
    }

    /// <summary>Whether something moves with the finger.</summary>
    public static bool IsFollowed(Press press) => TakesDrags(press.Pressed) || press.Scrolled.Exists(static view => view.MayMove);

    public static void Drag(Press press)
    {
        if (press.Scrolled.Count > 1)
        {
            var chosen = Choose(press.Scrolled, MathF.Abs(press.Travel.X) > MathF.Abs(press.Travel.Y));
            foreach (var view in press.Scrolled) if (view != chosen && view.Exists()) view.Press(false);
            press.Scrolled = [chosen];
        }
        foreach (var view in press.Scrolled) if (view.Exists()) view.Drag(press.Movement);
    }

    public static void Release(Press press)
    {
        foreach (var view in press.Scrolled) if (view.Exists()) view.Press(false);
        press.Scrolled = [];
    }

    public static void Turn(SceneObject under, float steps)
    {
        var views = Above(under);
        if (views.Count > 0) Choose(views, isHorizontal: false).Scroll(steps);
    }

    /// <summary>To the nearest view that lies sideways, also past what takes the drags between them.</summary>
    public static void TurnSideways(SceneObject under, float steps)
    {
        if (under.GetComponent<IDragTarget>() is { LetsPagesTurn: false }) return;
        for (var at = under; at is not null; at = at.Parent)
        {
            if (at.GetComponent<ScrollView>() is not { Enabled: true, MovesHorizontally: true, MayMove: true } view) continue;
            view.Scroll(-steps, isSideways: true);
            return;
        }
    }

    private static bool TakesDrags(SceneObject? touched) => touched?.GetComponent<IDragTarget>() is Component { Enabled: true };

    private static ScrollView Choose(List<ScrollView> views, bool isHorizontal) =>
        views.Find(view => view.MayMove && (isHorizontal ? view.MovesHorizontally : view.MovesVertically)) ?? views[0];

    /// <summary>The nearest first.</summary>
    private static List<ScrollView> Above(SceneObject? touched)
    {
        var found = new List<ScrollView>();
        if (TakesDrags(touched)) return found;
        for (var at = touched; at is not null; at = at.Parent)
            if (at.GetComponent<ScrollView>() is { Enabled: true } view) found.Add(view);
        return found;
    }
}
