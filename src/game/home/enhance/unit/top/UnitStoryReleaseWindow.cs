using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitStoryReleaseWindowParameter : WindowParameterBase
{
    public int baseUnitId { get; set; }
    public long releaseStoryId { get; set; }

    /// <summary>Whether the window loads its atlas itself. The screens that open it have that already.</summary>
    public bool isLoadAtlas { get; set; }

    /// <summary>Whether the way back from the dictionary leads to the screen below this window.</summary>
    public bool isPushScreenHistory { get; set; } = true;
    public Action? onClickQuitWindow { get; set; }

    public UnitStoryReleaseWindowParameter() => disableBackKey = false;
}

/// <summary>Tells of a story that a unit's growth has opened, and offers to read it.</summary>
public sealed class UnitStoryReleaseWindow : WindowBase
{
    private UnitStoryReleaseWindowParameter windowParam = new();

    [Authored] private AtlasLoader? AtlasLoader { get; set; }
    [Authored] private Label StoryNameLabel { get; set; } = null!;

    /// <summary>The dictionary opens on the page with the unit, among whose episodes the story stands.</summary>
    public static void GoToStory(int baseUnitId, long storyId, bool isPushHistory)
    {
        var wish = UserData.StoryTransitionParameter ??= new();
        (wish.BaseUnitID, wish.StoryID, wish.TabState) = (baseUnitId, storyId, TabState.ALLY_UNIT);
        if (NavigationHelper.GetCurrentScreen() is NavigationScreen { GoBackParameter: ScreenParameterBase back })
            (back.isEnableFade, back.isEnableTips) = (true, false);
        NavigationHelper.GoToScreen<DictionaryScreen>(
            new DictionaryScreenParameter { isEnableFade = true, isEnableTips = false, isPushHistory = isPushHistory });
    }

    [Callable]
    public void OnClickReadButton()
    {
        GoToStory(windowParam.baseUnitId, windowParam.releaseStoryId, windowParam.isPushScreenHistory);
        GoBack();
    }

    [Callable] public void OnClickQuitButton() => CommonUI.Instance.StartRoutine(Quit());

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = (UnitStoryReleaseWindowParameter)parameter!;
        StoryNameLabel.Write(MasterData.UnitStory.Values.FirstOrDefault(story => story.unit_story_id == windowParam.releaseStoryId)?.name);
        OnyrSound.Instance.PlaySE(OutGameSEKind.STORY_UNLOCK);
        return windowParam.isLoadAtlas && AtlasLoader.Exists() ? new Task(AtlasLoader.LoadAsync()) : null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (windowParam.isLoadAtlas && AtlasLoader.Exists()) AtlasLoader.Release();
        return null;
    }

    protected override bool OnBackKey()
    {
        OnClickQuitButton();
        return false;
    }

    private IEnumerator Quit()
    {
        using (CommonUI.BlockInput()) yield return NavigationHelper.GoBackWindowAsync();
        windowParam.onClickQuitWindow?.Invoke();
    }
}
