using System.Security.Cryptography;

namespace ONYR.Server;

/// <summary>What a new account begins with.</summary>
internal static class NewPlayer
{
    public static Account Create(Store store)
    {
        long id;
        do id = RandomNumberGenerator.GetInt32(100_000_000, 1_000_000_000);
        while (store.Find<Account>(id) is not null);
        var account = new Account { Id = id, FreeCoins = 500 };
        store.Save(account, id);
        return account;
    }
}
