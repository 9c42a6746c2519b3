/*
 * Switches between the views of the challenge tabs. SetupAsync connects the tabs and sets the
 * views up, then opens the start tab by the same OnChangeTab that a click on a tab uses. ChangeTab
 * leaves the matching view in ActiveView, which the button for all rewards and the top screen's
 * animation rely on.
 */
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The view of one tab.</summary>
public sealed class ChallengeViewInfo
{
    [Authored] public OperationType OperationType { get; set; } = OperationType.NORMAL;
    [Authored] public ChallengeViewBase View { get; set; } = null!;
}

/// <summary>Sets the views of all tabs up, and shows the chosen one.</summary>
public sealed class ChallengeTopController : ComponentBase
{
    [Authored] private ChallengeViewInfo[] ViewInfoList { get; set; } = [];
    [Authored] private SceneObject AllReceiveButton { get; set; } = null!;
    [Authored] private ChallengeTabController TabCtrl { get; set; } = null!;

    public ChallengeViewBase? ActiveView { get; private set; }

    public Task SetupAsync(OperationType startTab)
    {
        TabCtrl.Setup(OnChangeTab, startTab);
        return WhenAllTask(ViewInfoList.Select(info => info.View.SetupTask())).OnComplete(_ => OnChangeTab(startTab));
    }

    public Task ReleaseAsync()
    {
        TabCtrl.Release();
        // Chains the releases in list order, each passed as a method so that it starts only when
        // the one before has ended. An empty list gives the empty task.
        return ViewInfoList.Aggregate(Task.Empty(), (before, info) => before.ContinueWithTask(info.View.ReleaseTask));
    }

    public void OnChangeTab(OperationType operationType) => StartRoutine(ChangeTab(operationType));

    [Callable]
    public void OnClickAllReceiveButton()
    {
        // There is no active view before the first tab change, nor for a type without an entry;
        // the click then does nothing.
        if (ActiveView.Exists()) ActiveView.OnClickAllReceiveButton();
    }

    /// <summary>Touches wait until the tab's pictures are there.</summary>
    private IEnumerator ChangeTab(OperationType operationType)
    {
        // Held across the wait below and lifted when the routine ends.
        using var block = CommonUI.BlockInput();
        // Cleared first, so that a type without a view doesn't leave the previous tab's view as
        // the active one.
        ActiveView = null;
        foreach (var info in ViewInfoList)
        {
            // The wanted view is switched off as well, and comes on only after the loop, when the
            // others are off.
            info.View.Inactive();
            TabCtrl.SetButtonEnable(info.OperationType, info.View.IsTabActive);
            if (info.OperationType == operationType) ActiveView = info.View;
        }
        if (ActiveView.Exists()) ActiveView.Active();
        else AllReceiveButton.SetActive(false);
        yield return LoaderBase.WaitLoadingAsync();
    }
}
