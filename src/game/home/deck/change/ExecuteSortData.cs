namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>The sort process that serves a list on one kind of screen.</summary>
public abstract class ExecuteSortData<T> where T : class
{
    [Authored] public RosterSortProcess<T> Sort { get; set; } = null!;
    [Authored] public SortSettingScreenType ScreenType { get; set; }
}
