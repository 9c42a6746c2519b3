namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>
/// A button that names the key by which lists of players are sorted, and lets the player choose another. At present only a gallery shows
/// it.
/// </summary>
public sealed class FriendSortController : ComponentBase
{
    [Authored] private Label SortTypeLabel { get; set; } = null!;
    [Authored] private SortKind LastSortKind { get; set; } = SortKind.LOGIN_TIME;

    public static string GetSortLabelTitle(SortKind sortKind) => sortKind switch
    {
        SortKind.UNIT_LEVEL => "武将レベル",
        SortKind.HP => "体力",
        SortKind.OFFENSE => "攻撃力",
        SortKind.DEFENSE => "防御力",
        SortKind.SPECIAL => "特殊",
        SortKind.USER_RANK => "ランク",
        SortKind.LOGIN_TIME => "最終ログイン",
        SortKind.ROLE => "ロール",
        _ => "",
    };

    [Callable]
    public void OnClickSortButton() => NavigationHelper.GoToWindow<FriendSortWindow>(
        new FriendSortWindowParameter { selectSortKind = LastSortKind, onChangeSortKind = OnChangeSortKind, disableBackKey = false });

    public void OnChangeSortKind(SortKind sortKind)
    {
        if (sortKind == LastSortKind) return;
        LastSortKind = sortKind;
        CustomPlayerPrefs.SetInt(UserLiteDataSortProcess.USER_SORT_KIND_KEY, (int)sortKind);
        CustomPlayerPrefs.Save();
        SortTypeLabel.Text = GetSortLabelTitle(sortKind);
    }
}
