namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Orders a list of players with their decks, and remembers how in its owner's file.</summary>
public sealed class PlayerSortProcess : ComponentBase
{
    private const string KindKey = "SortKind", ArrangementKey = "ArrangementKind";

    private UserListScrollView? list;
    private PlayerPrefsFile? file;

    [Authored] private Sprite? SortButtonTextSprite { get; set; }

    public Action? OnSortEnd { get; set; }

    public void Setup(UserListScrollView userListScrollView, PlayerPrefsFile playerPrefsFile)
    {
        (list, file) = (userListScrollView, playerPrefsFile);
        SortProcess((SortKind)file.GetInt(KindKey, (int)SortKind.USER_RANK),
            (ArrangementKind)file.GetInt(ArrangementKey, (int)ArrangementKind.DESCENDING_ORDER));
    }

    public void SortProcess(SortKind kind, ArrangementKind arrangement)
    {
        if (!list.Exists() || list.UserDataList is not { } players) return;
        foreach (var player in players) player.CacheClientDeckData(false);
        PlayerSortUtility.Sort(players, kind, arrangement);
        list.Sort(players.ToArray());
        if (SortButtonTextSprite.Exists()) SortButtonTextSprite.SetSpriteName(PlayerSortUtility.GetSortButtonName(kind));
        OnSortEnd?.Invoke();
    }

    /// <summary>The list has no sort window; its owner calls <see cref="OnUpdateSortKind"/>.</summary>
    [Callable] public void OnClickScrollViewSortButton() { }

    public void OnUpdateSortKind(SortKind kind, ArrangementKind arrangement)
    {
        file!.SetInt(KindKey, (int)kind);
        file.SetInt(ArrangementKey, (int)arrangement);
        file.Save();
        SortProcess(kind, arrangement);
    }
}
