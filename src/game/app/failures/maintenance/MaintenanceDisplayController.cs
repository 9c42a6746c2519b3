namespace ONYR.UI.Common.Maintenance;

/// <summary>Leads players to the news while the game is closed, and back in when it is open again.</summary>
public sealed class MaintenanceDisplayController : ComponentBase
{
    [Callable] public void OnClickOfficialWebSiteButton() => Machine.Current.Open(OnyrSetting.OFFICIAL_SITE_URL);
    [Callable] public void OnClickOfficialTwitterButton() => Machine.Current.Open(OnyrSetting.OFFICIAL_TWITTER_URL);

    [Callable]
    public void OnClickRetryButton()
    {
        SceneObject.Destroy();
        CommonManager.Instance.RepeatAppInitialize();
    }
}
