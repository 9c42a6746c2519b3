namespace ONYR.AppDebug.Menu;

/// <summary>Tries the device's game service, and logs its answers.</summary>
public sealed partial class GameServicesDebugMenu : DebugMenuItem
{
    private const string PROGRESS_DEFAULT_STRING = "0.0";
    private const int PROGRESS_MAX_WORD_COUNT = 5;

    public static readonly IReadOnlyList<string> AchievementIdList = ["first_raid", "first_rescue", "first_gacha", "rank_10", "all_stages"];

    private static readonly Rect GAMECENTER_LABEL_RECT = new(10, 180, 280, 600), AUTH_BUTTON_RECT = new(20, 210, 200, 50);
    private static readonly Rect BANNER_DISP_BUTTON_RECT = new(20, 270, 200, 50), POST_PROGRESS_BUTTON_RECT = new(20, 330, 200, 50);
    private static readonly Rect POST_PROGRESS_TEXTFIELD_RECT = new(20, 390, 200, 40), SHOW_ACHIEVEMENT_BUTTON_RECT = new(20, 440, 200, 50);
    private static readonly Rect CLEAR_ACHIEVEMENT_BUTTON_RECT = new(20, 500, 200, 50);

    private int currentIndex;
    private bool isShowBanner;

    [PerWorld(PROGRESS_DEFAULT_STRING)] private static partial string progress { get; set; }

    protected override void Started()
    {
        Debug.Log("■■■■■■■Start■■■■■■■■");
        GameCenter.Initialize();
    }

    public override void OnDebugGUI()
    {
        GUIHelper.Box("ゲームセンター機能", GAMECENTER_LABEL_RECT);
        progress = GUIHelper.TextField(progress, PROGRESS_MAX_WORD_COUNT, POST_PROGRESS_TEXTFIELD_RECT);
        if (GUIHelper.Button("認証", AUTH_BUTTON_RECT)) GameCenter.Auth(TellAuth);
        if (GUIHelper.Button("バナー表示ON・OFF", BANNER_DISP_BUTTON_RECT))
        {
            Debug.Log("■OnChangeBannerFlg");
            GameCenter.ShowAchievementBanner(isShowBanner = !isShowBanner);
            Debug.Log("■isShowBanner =" + isShowBanner);
        }
        if (GUIHelper.Button("進捗を通知", POST_PROGRESS_BUTTON_RECT)) PostProgress();
        if (GUIHelper.Button("アチーブメントUI表示", SHOW_ACHIEVEMENT_BUTTON_RECT))
        {
            Debug.Log("■OnShowAchievementUI");
            GameCenter.ShowAchievementUI();
        }
        if (!GUIHelper.Button("アチーブメントクリア", CLEAR_ACHIEVEMENT_BUTTON_RECT)) return;
        Debug.Log("■OnResetAchievement");
        GameCenter.ResetAllAchievement(isDone =>
        {
            if (!isDone) Debug.Log("Reset Error");
        });
    }

    private static void TellAuth(bool result)
    {
        Debug.Log("■Auth=" + result);
        if (!result) Debug.Log("■Auth Error");
    }

    private void PostProgress()
    {
        if (!ToolInput.TryRead(progress, out double value)) return;
        Debug.Log("■OnPostProgress");
        Debug.Log("■Achievement=" + AchievementIdList[currentIndex]);
        GameCenter.SendReport(AchievementIdList[currentIndex], value, result => Debug.Log("■result=" + result));
        currentIndex = (currentIndex + 1) % AchievementIdList.Count;
    }
}
