/// <summary>Achievements in the device's own game service. A computer has none: nobody is signed in, and nothing can be reported.</summary>
public static partial class GameCenter
{
    private const string Service = "GameServices";

    public sealed record User(string Name, bool IsAuthenticated);

    /// <summary>How far the player is, in percent.</summary>
    public sealed record Achievement(string Id, double Progress);
    public sealed record AchievementDescription(string Id, string Title, string Text);

    public static User LocalUser => Ask("getLocalUser") as User ?? new("", IsAuthenticated: false);

    public static void Initialize() => Ask("initialize");
    public static bool IsAuthenticated() => LocalUser.IsAuthenticated;

    /// <summary>Asks the player to sign in, unless that has happened.</summary>
    public static void Auth(Action<bool>? authResult)
    {
        var isSignedIn = IsAuthenticated() || Ask("authenticate") is true;
        authResult?.Invoke(isSignedIn);
    }

    public static void SendReport(string achievementID, double progress, Action<bool>? sendReportResult)
    {
        Debug.Log($"SendReport={achievementID} {progress}");
        var isTaken = Ask("reportProgress", achievementID, progress) is true;
        sendReportResult?.Invoke(isTaken);
    }

    public static void ResetAllAchievement(Action<bool>? resetResult)
    {
        Debug.Log("ResetAllAchievement");
        var isDone = Ask("resetAllAchievements") is true;
        resetResult?.Invoke(isDone);
    }

    public static void ShowAchievementBanner(bool flag) => Ask("showDefaultBanner", flag);

    public static void ShowAchievementUI()
    {
        Debug.Log("ShowAchievementUI");
        Ask("showAchievements");
    }

    private static object? Ask(string method, params object?[] arguments) =>
        ONYR.Common.DeviceServices.Current.CallStatic(Service, method, arguments);
}
