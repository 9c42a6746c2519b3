using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Common;

/// <summary>When the server's day changes, the player is told and goes to the home screen, where the day's gifts wait.</summary>
public sealed class DateChangeManager
{
    private sealed class Hold(DateChangeManager day) : IDisposable
    {
        public void Dispose() => day.holds.Remove(this);
    }

    private readonly HashSet<Hold> holds = [];

    public static DateChangeManager Instance => World.State<DateChangeManager>();

    /// <summary>The player may be told now.</summary>
    public bool IsOpenDateChange { get; set; }

    /// <summary>A change of the day is under way.</summary>
    public bool IsProcessingDateChange { get; set; }

    /// <summary>The home screen is to ask for the login bonus when it next comes up.</summary>
    public bool IsLoginBonusRequest { get; set; } = true;

    /// <summary>Runs once when the player has arrived at the home screen.</summary>
    public Action? OnCloseWindowAction { get; set; }

    /// <summary>An answer that tells of a new day would be followed now.</summary>
    public bool MayInterrupt => IsOpenDateChange && !IsProcessingDateChange && holds.Count == 0;

    /// <summary>
    /// Keeps a new day from swallowing the answers to something that the player pays for. The first answer after it tells of the day again.
    /// </summary>
    public IDisposable Postpone()
    {
        var hold = new Hold(this);
        holds.Add(hold);
        return hold;
    }

    /// <summary>Does nothing while the window is open.</summary>
    public Task OpenChangeDateWindowAsync() => DateChangeWindow.Instance is DateChangeWindow { IsWanted: false } window
        ? window.OpenAsync(new DateChangeWindowParameter { OnClickCloseButton = OnGoToHomeTop })
        : Task.Empty();

    public void OnGoToHomeTop() => CommonUI.Instance.StartRoutine(GoToHomeTop());

    private IEnumerator GoToHomeTop()
    {
        if (MyroomUI.Validation()) MyroomUI.Footer.SetActiveButton(Footer.ButtonType.HOME);
        ClearCacheSummary();
        // Nothing behind the notice may lead elsewhere while it goes.
        using (CommonUI.BlockInput()) yield return DateChangeWindow.Instance!.CloseAsync();
        if (NavigationHelper.CompareScene(SceneType.MYROOM_SCENE))
            yield return NavigationHelper.GoToScreenWithClearCacheAsync<HomeTopScreen>(
                new ScreenParameterBase { isEnableFade = true, isEnableTips = false, isClearErrorStatus = true });
        else
        {
            NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, new MyroomSceneParameter { isSafeParge = true });
            yield return NavigationHelper.WaitSceneTransition();
        }
        // Days without a gift end here too.
        IsProcessingDateChange = false;
        var next = OnCloseWindowAction;
        OnCloseWindowAction = null;
        next?.Invoke();
    }

    /// <summary>Forgets from where the player came to the story or the raids.</summary>
    public static void ClearCacheSummary()
    {
        UserData.isAutoPlayBigBattleSelectAnimation = false;
        UserData.StoryTransitionParameter = null;
    }
}
