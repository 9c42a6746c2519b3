/*
 * Supplies the text that the store writes into the kind column and matches in its queries. A
 * class's own attribute is asked first, then the table for the game's classes. A type found in
 * neither can't be stored or read.
 */
using System.Reflection;

namespace ONYR.Server.Storage;

/// <summary>The fixed names of all that is stored. The server's own classes carry theirs as <see cref="StoredAttribute"/>.</summary>
internal static class StoredKinds
{
    /// <summary>
    /// Rows are found by these texts, so changing one would leave its saved records unfound. They
    /// needn't match the class name, as "RaidResult" shows.
    /// </summary>
    internal static readonly Dictionary<Type, string> OfTheGame = new()
    {
        [typeof(UserPlayerStatus)] = "UserPlayerStatus",
        [typeof(UserUnitData)] = "UserUnitData",
        [typeof(UserWeaponData)] = "UserWeaponData",
        [typeof(UserDeckData)] = "UserDeckData",
        [typeof(GetTutorialListResponseData.UserTutorialData)] = "UserTutorialData",
        [typeof(GetPresentListResponseData.UserPresentData)] = "UserPresentData",
        [typeof(StorePurchase)] = "StorePurchase",
        [typeof(SendReviewResultRequestData)] = "SendReviewResultRequestData",
        [typeof(ExecuteSendPaybackFormRequestData)] = "ExecuteSendPaybackFormRequestData",
        [typeof(GetBigBattleResultResponseData)] = "RaidResult",
    };

    public static string Of<T>() => Known<T>.Kind
        ?? throw new InvalidOperationException(
            $"{typeof(T).Name} has no name in the store: mark it [Stored], or add it to {nameof(StoredKinds)}.");

    /// <summary>
    /// The runtime fills this once per T, so reflection isn't repeated for each query. A missing
    /// name stays null here, and Of turns it into a readable exception.
    /// </summary>
    private static class Known<T>
    {
        public static readonly string? Kind = typeof(T).GetCustomAttribute<StoredAttribute>()?.Kind
            ?? OfTheGame.GetValueOrDefault(typeof(T));
    }
}
