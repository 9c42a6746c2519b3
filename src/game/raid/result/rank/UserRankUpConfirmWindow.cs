/*
 * Carries the figures of a rank-up into a window and decides what follows when it closes.
 * OnWindowActive keeps the parameter, because OnWindowInactive needs its ranks and callback again.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

public sealed class UserRankUpConfirmWindowParameter : WindowParameterBase
{
    public int beforeRank { get; set; }
    public int afterRank { get; set; }
    public int addMaxFriendNumber { get; set; }
    public int addWeaponSlot { get; set; }

    /// <summary>Comes when the player has read all, also of the features that the rank opens.</summary>
    public Action? onCloseWindow { get; set; }
}

/// <summary>Tells the new rank and what it brings.</summary>
public sealed class UserRankUpConfirmWindow : WindowBase
{
    private UserRankUpConfirmWindowParameter news = new();

    [Authored] private UserRankUpConfirmWindowController RankUpConfirmWindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        news = (UserRankUpConfirmWindowParameter)parameter!;
        RankUpConfirmWindowCtrl.Setup(news.beforeRank, news.afterRank, news.addMaxFriendNumber, news.addWeaponSlot);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Null and an empty array are treated alike: nothing was unlocked, and the callback runs
        // now. Otherwise it is handed to the unlock window's OK button and must not run here too,
        // or the result would move on while that window is open.
        if (UserData.GetUnlockTutorialDatas(news.beforeRank, news.afterRank) is not { Length: > 0 } unlocked) news.onCloseWindow?.Invoke();
        else ObjectFactory.Window.Single<TutorialUnlockWindow>()!.Open(new TutorialUnlockWindowParameter
        {
            tutorialMasterDatas = [.. unlocked.Select(row => MasterData.Tutorial[row.tutorial_id])],
            isAutoProgressUpdate = true,
            onClickOkButton = news.onCloseWindow,
        });
        return null;
    }
}
