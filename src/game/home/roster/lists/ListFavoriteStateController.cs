namespace ONYR.UI.Scenes.Myroom;

/// <summary>One lock button for whatever is chosen in a list. Locks show at once, and are sent together when the screen asks.</summary>
public abstract class ListFavoriteStateController<T> : ComponentBase where T : class
{
    private Dictionary<int, bool> onServer = [];
    private Player? ownerPlayer;
    private T? selected;

    [Authored] public FavoriteIconController FavoriteIconCtrl { get; set; } = null!;

    public Action? OnClickFavoriteIconButton { get; set; }

    private static Belongings<T> Kind => Belongings<T>.Kind;

    public void Setup(Player ownerPlayer) =>
        (this.ownerPlayer, selected, onServer) = (ownerPlayer, null, Kind.Of(ownerPlayer).ToDictionary(Kind.IdOf, IsLocked));

    [Callable]
    public void OnClickFavoriteIcon()
    {
        if (selected is null) return;
        Kind.Favorite(selected) = FavoriteIconCtrl.IsFavorite;
        OnClickFavoriteIconButton?.Invoke();
    }

    /// <summary>Sends the locks that differ from the server's. When that fails, they are as the server has them.</summary>
    public Task CallSetFavoriteStateApi() => new(Send());

    public void Release()
    {
        (ownerPlayer, selected, onServer) = (null, null, []);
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
        if (ownerPlayer is null) yield break;
        var known = onServer;
        var changed = Kind.Of(ownerPlayer).Where(record => known.TryGetValue(Kind.IdOf(record), out var was) && was != IsLocked(record))
            .ToDictionary(record => record, IsLocked);
        if (changed.Count == 0) yield break;
        var call = Kind.SendFavorites([.. changed.Keys]);
        try { yield return call; }
        finally
        {
            foreach (var (record, sent) in changed)
                if (call.Succeeded) known[Kind.IdOf(record)] = sent;
                else Kind.Favorite(record) = !sent;
        }
        if (selected is not null) Select(selected);
    }
}
