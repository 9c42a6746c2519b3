namespace ONYR.UI.Common.Interaction;

/// <summary>Passes the back key to the components of its object that act on it, unless a change of scene, screen or window is under way.</summary>
public sealed class AndroidBackKey : ComponentBase
{
    public static bool IsPressed() => !NavigationHelper.IsTransition() && InputHelper.GetKeyDown(Key.Escape);

    protected override void Frame()
    {
        if (!IsPressed()) return;
        foreach (var target in SceneObject.GetComponents<IAndroidBackKey>()) target.OnBackKey();
    }
}
