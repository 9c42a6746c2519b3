/*
 * Keeps a row under the player for each blocked id; ChatRooms hides messages by the reader's rows
 * and checks invitations against the invited player's.
 */
namespace ONYR.Server.Chat;

/// <summary>Those whose messages and invitations a player doesn't want.</summary>
internal sealed class ChatBlocks(Store store, int player)
{
    [Stored("ChatBlock")]
    private sealed record Block(int Id);

    public IEnumerable<int> All => store.All<Block>(player).Select(block => block.Id);

    public bool Has(int other) => store.Find<Block>(player, other) is not null;

    public void Set(int other, bool isBlocked)
    {
        // Has goes by the row's mere presence, so unblocking must delete it.
        if (isBlocked) store.Save(new Block(other), player, other);
        else store.Delete<Block>(player, other);
    }
}
