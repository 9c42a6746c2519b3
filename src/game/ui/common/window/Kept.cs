using ONYR.UI.Utility.Load;

namespace ONYR.UI.Common.Window;

public partial class AppQuitController
{
    /// <summary>Lifts the curtain behind the window before the window closes, which would lift it too.</summary>
    public static Task CloseBackgroundWindowAsync() =>
        AppQuitWindow.Instance is AppQuitWindow { BackgroundWindow: { IsActive: true } curtain } ? curtain.ForceClose() : Task.Empty();

    /// <summary>The answer no longer counts.</summary>
    public void Release()
    {
        if (AppQuitWindow.Instance is not AppQuitWindow window) return;
        CommonUI.Instance.StartRoutine(CloseBackgroundWindowAsync());
        window.InputResultCallback -= OnInputResult;
    }
}

public partial class BackgroundWindow
{
    public void Active() => StartRoutine(ActiveAsync());

    public void InActive()
    {
        if (SceneObject.ActiveInHierarchy) StartRoutine(InActiveAsync());
        else Hide();
    }
}

public partial class LoadingWindow
{
    /// <summary>Shows the progress and which download out of how many is under way.</summary>
    public void SetDownloadCount(int current, int total)
    {
        SafeActiveProgress = SafeActiveDownloadCount = true;
        (CurrentDownloadCountLabel.Text, TotalDownloadCountLabel.Text) = ($"{current}", $"{total}");
    }

    /// <summary>How many players have gathered for a raid; shown while the tips are about them.</summary>
    public int MatchingUserCountSetter
    {
        set { if (TipsController.MatchingUserTipsContent is MatchingUserTipsContent players) players.MatchingUserCountSetter = value; }
    }

    public int ReadyUserCountSetter
    {
        set { if (TipsController.MatchingUserTipsContent is MatchingUserTipsContent players) players.ReadyUserCountSetter = value; }
    }

    public void Open() => Open(null);
}

public partial class TutorialGuideWindow
{
    public bool IsActiveWindowState => State == WindowState.Active;
}

public partial class BattleEntryCheckWindow
{
    public const long GO_BATTLE_ERROR = BigBattleMatchingApiClient.OutOfPeriod;
}
