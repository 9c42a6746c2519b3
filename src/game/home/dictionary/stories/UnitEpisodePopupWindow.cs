namespace ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;

public sealed class UnitEpisodePopupWindowParameter : WindowParameterBase
{
    public int baseUnitId { get; set; }
    public BaseUnitListData.UnitStoryListData[]? unitStoryListData { get; set; }
    public BaseUnitListData.UnitListData[]? unitListData { get; set; }

    /// <summary>The screen that a story returns to.</summary>
    public Type goBackScreenType { get; set; } = typeof(DictionaryScreen);
}

/// <summary>The episodes of a unit.</summary>
public sealed class UnitEpisodePopupWindow : WindowBase
{
    [Authored] private UnitEpisodePopupWindowController Controller { get; set; } = null!;

    /// <summary>Opens it over the present screen, to which its stories return.</summary>
    /// <param name="isListFresh">The cached list of units needn't be fetched again.</param>
    public static void Open(int baseUnitId, bool isListFresh) => CommonUI.Instance.StartRoutine(OpenAsync(baseUnitId, isListFresh));

    /// <summary>When the screen has come back from one of a unit's stories, the player is among its episodes again.</summary>
    public static void ReopenAfterStory()
    {
        (var afterStory, UserData.DictionaryDetailTransitionParameter) = (UserData.DictionaryDetailTransitionParameter, null);
        if (afterStory is not null) Open(afterStory.detailTargetId, isListFresh: true);
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        Controller.Setup(parameter as UnitEpisodePopupWindowParameter);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return null;
    }

    private static IEnumerator OpenAsync(int baseUnitId, bool isListFresh)
    {
        using var block = CommonUI.BlockInput();
        if (!isListFresh || UserData.DictionaryUnitList is null) yield return DictionaryLists.FetchUnits();
        if (UserData.DictionaryUnitList?.Find(line => line.base_unit_id == baseUnitId) is not { } line) yield break;
        while (NavigationHelper.IsTransition()) yield return null;
        if (NavigationHelper.GetCurrentScreen() is not MyroomScreenBase screen) yield break;
        yield return Dialogs.OpenAsync<UnitEpisodePopupWindow>(new UnitEpisodePopupWindowParameter
        {
            baseUnitId = baseUnitId,
            unitStoryListData = line.unit_story_list,
            unitListData = line.unit_list,
            goBackScreenType = screen.GetType(),
        });
    }
}
