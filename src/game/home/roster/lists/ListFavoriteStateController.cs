namespace ONYR.UI.Scenes.Myroom;

/// <summary>One lock button for whatever is chosen in a list. Locks show at once, and are sent together when the screen asks.</summary>
public abstract class ListFavoriteStateController<T> : ComponentBase where T : class
{
    /// <summary>How those that were touched here were locked before.</summary>
    private readonly Dictionary<T, bool> touched = [];
    private Player? ownerPlayer;
    private T? selected;

    [Authored] public FavoriteIconController FavoriteIconCtrl { get; set; } = null!;

    public Action? OnClickFavoriteIconButton { get; set; }

    private static Belongings<T> Kind => Belongings<T>.Kind;

    public void Setup(Player ownerPlayer)
    {
        (this.ownerPlayer, selected) = (ownerPlayer, null);
        touched.Clear();
    }

    [Callable]
    public void OnClickFavoriteIcon()
    {
        if (selected is null) return;
        touched.TryAdd(selected, IsLocked(selected));
        Kind.Favorite(selected) = FavoriteIconCtrl.IsFavorite;
        OnClickFavoriteIconButton?.Invoke();
    }

    /// <summary>
    /// Sends the locks that were touched here, also those that are as before: a detail window may have sent others meanwhile. When that
    /// fails, they are as they were.
    /// </summary>
    public Task CallSetFavoriteStateApi() => new(Send());

    public void Release()
    {
        (ownerPlayer, selected) = (null, null);
        touched.Clear();
        FavoriteIconCtrl.Release();
    }

    protected void Select(int userId) => Select(Kind.Find(ownerPlayer!, userId));

    protected void Select(T? record)
    {
        selected = record;
        FavoriteIconCtrl.Setup(record is not null && IsLocked(record), _ => OnClickFavoriteIcon(), isOwnerPlayer: true,
            isShow: record is not null);
    }

    private static bool IsLocked(T record) => Kind.Favorite(record);

    private IEnumerator Send()
    {
        if (touched.Count == 0) yield break;
        var before = touched.ToArray();
        touched.Clear();
        var call = Kind.SendFavorites([.. before.Select(pair => pair.Key)]);
        try { yield return call; }
        finally
        {
            if (!call.Succeeded)
                foreach (var (record, was) in before) Kind.Favorite(record) = was;
        }
        if (selected is not null) Select(selected);
    }
}
