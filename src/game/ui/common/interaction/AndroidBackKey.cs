namespace ONYR.UI.Common.Interaction;

/// <summary>Passes the back key to the components of its object that act on it, unless something is changing or input is blocked.</summary>
public sealed class AndroidBackKey : ComponentBase
{
    public static bool IsPressed() => InputHelper.GetKeyDown(Key.Escape) && !NavigationHelper.IsTransition() && !CommonUI.IsInputBlocked;

    protected override void Frame()
    {
        if (!IsPressed()) return;
        foreach (var target in SceneObject.GetComponents<IAndroidBackKey>()) target.OnBackKey();
    }
}
