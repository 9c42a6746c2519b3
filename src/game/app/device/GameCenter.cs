/// <summary>Achievements in the device's own game service. A computer has none: nobody is signed in, and nothing can be reported.</summary>
public static class GameCenter
{
    public static void Initialize() { }
    public static bool IsAuthenticated() => false;
    public static void Auth(Action<bool>? authResult) => authResult?.Invoke(false);

    public static void SendReport(string achievementID, double progress, Action<bool>? sendReportResult)
    {
        Debug.Log($"SendReport={achievementID} {progress}");
        sendReportResult?.Invoke(false);
    }

    public static void ShowAchievementBanner(bool flag) { }

    public static void ResetAllAchievement(Action<bool>? resetResult)
    {
        Debug.Log("ResetAllAchievement");
        resetResult?.Invoke(false);
    }

    public static void ShowAchievementUI() => Debug.Log("ShowAchievementUI");
}
