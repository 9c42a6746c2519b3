/// <summary>Achievements in the device's own game service. A computer has none: nobody is signed in, and nothing can be reported.</summary>
public static class GameCenter
{
    public sealed record User(string Name, bool IsAuthenticated);

    /// <summary>How far the player is, in percent.</summary>
    public sealed record Achievement(string Id, double Progress);
    public sealed record AchievementDescription(string Id, string Title, string Text);

    public static User LocalUser => new("", IsAuthenticated: false);

    public static void Initialize() { }
    public static bool IsAuthenticated() => LocalUser.IsAuthenticated;
    public static void Auth(Action<bool>? authResult) => authResult?.Invoke(IsAuthenticated());

    public static void SendReport(string achievementID, double progress, Action<bool>? sendReportResult)
    {
        Debug.Log($"SendReport={achievementID} {progress}");
        sendReportResult?.Invoke(false);
    }

    public static void GetAchievementArray(Action<Achievement[]> callback) => callback([]);
    public static void GetAchievementArray(Action<AchievementDescription[]> callback) => callback([]);

    public static void ResetAllAchievement(Action<bool>? resetResult)
    {
        Debug.Log("ResetAllAchievement");
        resetResult?.Invoke(false);
    }

    public static void ShowAchievementBanner(bool flag) { }
    public static void ShowAchievementUI() => Debug.Log("ShowAchievementUI");
}
