namespace ONYR.Server.Players;

/// <summary>
/// Moves an account to another installation in two steps. The right password only notes the move; it takes effect when the taking
/// installation signs in with the account's id. So a lost answer costs nothing: until then it can ask again.
/// </summary>
internal sealed class Handover(Store store)
{
    /// <summary>
    /// Kept for the taker's account, under the id of the account that it may take. The salt tells which password it knew.
    /// </summary>
    [Stored("NotedHandover")]
    private sealed record Noted(string TransferId, byte[] Salt);

    /// <summary>An installation whose account has gone to another one, under the installation's id.</summary>
    [Stored("LeftBehind")]
    private sealed class LeftBehind;

    public void Note(long taker, long account, Transfer transfer) => store.Save(new Noted(transfer.Id, transfer.Salt), taker, account);

    public bool IsLeftBehind(string installation) => store.OwnerOf<LeftBehind>(installation) is not null;

    /// <summary>False unless the move was noted and its password still holds. A password works once.</summary>
    public bool Complete(string installation, long taker, long account)
    {
        if (store.Find<Noted>(taker, account) is not { } noted || store.Find<Transfer>(account, noted.TransferId) is not { } transfer
            || !transfer.Salt.SequenceEqual(noted.Salt)) return false;
        store.Delete<Noted>(taker, account);
        store.Delete<Transfer>(account, transfer.Id);
        var moved = store.Find<Account>(account)!;
        moved.KeyLeftBehind = moved.Key;
        store.Save(moved, account);
        foreach (var old in store.IdsOf<Device>(account))
        {
            store.Delete<Device>(account, old);
            store.Save(new LeftBehind(), 0, old);
        }
        store.Save(store.Find<Device>(taker, installation)!, account, installation);
        store.Delete<Device>(taker, installation);
        return true;
    }
}
