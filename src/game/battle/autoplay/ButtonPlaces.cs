namespace ONYR.UI.Utility.Battle;

/// <summary>Where on the screen a scripted finger reaches a widget.</summary>
public static class ButtonPlaces
{
    /// <summary>The first button within reach that calls the method.</summary>
    public static Vector2? Calling(string method) => World.Current.Scenes.Find<Button>()
        .Where(button => button.Clicked.Bindings.Any(call => call.Method == method))
        .Select(Of).FirstOrDefault(place => place is not null);

    /// <summary>None while the widget is hidden or covered.</summary>
    public static Vector2? Of(Component? widget)
    {
        if (!widget.Exists() || widget.GetComponentInChildren<TouchArea>() is not TouchArea area) return null;
        var camera = Camera.All.Where(one => one.Shows(area.SceneObject.Layer)).MaxBy(one => one.Order);
        if (!camera.Exists()) return null;
        var point = camera.WorldToScreen(area.Transform.FromLocal(new(area.Box.Centre, 0)));
        return TouchTest.At(new(point.X, point.Y))?.Area == area ? new(point.X, point.Y) : null;
    }
}
