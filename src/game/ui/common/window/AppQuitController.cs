using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Title;

namespace ONYR.UI.Common.Window;

/// <summary>Decides whether the player may be asked to leave the game now.</summary>
public sealed partial class AppQuitController
{
    public static AppQuitController Instance => World.State<AppQuitController>();

    /// <summary>Only on the first screens of title and home, and only while nothing else is going on.</summary>
    public void OpenAppQuitWindow()
    {
        if (MayOpen()) CommonUI.Instance.StartRoutine(OpenAppQuitWindowAsync());
    }

    public Task OpenAppQuitWindowAsync()
    {
        var window = AppQuitWindow.Instance!;
        window.InputResultCallback -= OnInputResult;
        window.InputResultCallback += OnInputResult;
        return NavigationHelper.GoToWindowAsync(window, new WindowParameter { disableBackKey = false });
    }

    public Task? OnInputResult(AppQuitWindow.InputResult inputResult)
    {
        if (inputResult == AppQuitWindow.InputResult.OK) World.Current.Quit();
        return null;
    }

    /// <summary>Whether the window's close button quits at once. In a raid it asks first: all would lose what its host leaves.</summary>
    public bool MayQuit()
    {
        if (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) || AppQuitWindow.Instance is not { IsActive: false }) return true;
        CommonUI.Instance.StartRoutine(OpenAppQuitWindowAsync());
        if (BattleHeaderManager.Validation()) BattleHeaderManager.Instance.OpenMenu();
        return false;
    }

    private static bool MayOpen()
    {
        var isTitle = NavigationHelper.CompareScene(SceneType.TITLE_SCENE);
        return (isTitle || NavigationHelper.CompareScene(SceneType.MYROOM_SCENE))
            && NavigationHelper.GetCurrentScreen() is HomeTopScreen or TitleTopScreen
            && AppQuitWindow.Instance is AppQuitWindow { State: NavigationState.INACTIVE }
            && !NavigationHelper.IsTransition()
            && LoadingWindow.Instance is LoadingWindow { State: WindowState.Inactive }
            && (isTitle || UserData.IsEndInitialTutorial());
    }
}
