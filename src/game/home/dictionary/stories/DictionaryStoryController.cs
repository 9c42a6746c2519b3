/*
 * Shows the raid areas that have stories, or a notice when there are none. The scroll view
 * controller does the rest, including what follows the return from a story.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The tab of the raids' stories.</summary>
public sealed class DictionaryStoryController : DictionaryView
{
    [Authored("scrollController")] public DictionaryStoryScrollViewController ScrollViewController { get; private set; } = null!;
    [Authored] private SceneObject EmptyObj { get; set; } = null!;

    public void Setup(List<BigBattleStoryAreaListData> areas, StoryTransitionParameter? transition)
    {
        EmptyObj.SetActive(areas.Count == 0);
        // With no areas the list is never set up, and only the notice shows.
        if (areas.Count > 0) StartRoutine(ScrollViewController.SetupAsync(areas, transition));
        IsEndSetup = true;
    }

    public override void Release()
    {
        ScrollViewController.Release();
        base.Release();
    }
}
