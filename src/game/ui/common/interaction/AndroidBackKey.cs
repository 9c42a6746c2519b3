namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Passes the back key to the components of its object that act on it, unless something is changing or input is blocked. It sounds like
/// the button that it stands for.
/// </summary>
public sealed class AndroidBackKey : ComponentBase
{
    private static bool IsAtRest => !NavigationHelper.IsTransition() && !CommonUI.IsInputBlocked;

    public static bool IsPressed() => InputHelper.GetKeyDown(Key.Escape) && IsAtRest;

    protected override void Frame()
    {
        if (!IsPressed()) return;
        foreach (var target in SceneObject.GetComponents<IAndroidBackKey>()) target.OnBackKey();
        // A key that leads nowhere is silent.
        if (!IsAtRest) OnyrSystemSEPlayer.Play(SystemSEKind.CANCEL_01);
    }
}
