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
    public const string ADD_MAX_FRIEND_NUMBER_DEFAULT_TEXT = "フレンド枠上限が+{0}されました";
    public const string ADD_WEAPON_SLOT_DEFAULT_TEXT = "武器所持上限が+{0}されました";

    private UserRankUpConfirmWindowParameter news = new();

    [Authored] private Label BeforeRankLabel { get; set; } = null!;
    [Authored] private Label AfterRankLabel { get; set; } = null!;
    [Authored] private Label GainsLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        news = (UserRankUpConfirmWindowParameter)parameter!;
        (BeforeRankLabel.Text, AfterRankLabel.Text) = ($"{news.beforeRank}", $"{news.afterRank}");
        (string Text, int Amount)[] gains = [(ADD_MAX_FRIEND_NUMBER_DEFAULT_TEXT, news.addMaxFriendNumber), (ADD_WEAPON_SLOT_DEFAULT_TEXT, news.addWeaponSlot)];
        GainsLabel.Text = string.Join('\n', gains.Where(gain => gain.Amount > 0).Select(gain => string.Format(gain.Text, gain.Amount)));
        if (!UserData.IsEndInitialTutorial() && UserData.Player.Status is { } status) status.rank = news.afterRank;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (UserData.GetUnlockTutorialDatas(news.beforeRank, news.afterRank) is not { Length: > 0 } unlocked) news.onCloseWindow?.Invoke();
        else ObjectFactory.Window.Single<TutorialUnlockWindow>()!.Open(new TutorialUnlockWindowParameter
        {
            tutorialMasterDatas = [.. unlocked.Select(row => MasterData.Tutorial[row.tutorial_id])],
            isAutoProgressUpdate = true,
            onClickOkButton = news.onCloseWindow,
        });
        return null;
    }

    [Callable] public void OnClickOKButton() => GoBack();
}
