public static partial class GameCenter
{
    /// <summary>
    /// An answer of null or another type becomes an empty array; the callback runs before this
    /// returns.
    /// </summary>
    public static void GetAchievementArray(Action<Achievement[]> callback) =>
        callback(Ask("loadAchievements") as Achievement[] ?? []);

    public static void GetAchievementArray(Action<AchievementDescription[]> callback) =>
        callback(Ask("loadAchievementDescriptions") as AchievementDescription[] ?? []);
}
