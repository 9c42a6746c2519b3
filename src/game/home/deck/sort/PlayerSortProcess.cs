namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Orders a list of players with their decks, and remembers how in its owner's file. At present no screen has one.</summary>
public sealed partial class PlayerSortProcess : ComponentBase
{
    private UserListScrollView? list;
    private PlayerPrefsFile? file;

    [Authored] private Sprite? SortButtonTextSprite { get; set; }

    public Action? OnSortEnd { get; set; }

    /// <summary>The list has no sort window; its owner calls <see cref="OnUpdateSortKind"/>.</summary>
    [Callable] public void OnClickScrollViewSortButton() { }
}
