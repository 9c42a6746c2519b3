namespace ONYR.UI.Common.Maintenance;

/// <summary>Leads players to the news while the game is closed.</summary>
public sealed class MaintenanceDisplayController : ComponentBase
{
    [Callable] public void OnClickOfficialWebSiteButton() => Machine.Current.Open(OnyrSetting.OFFICIAL_SITE_URL);
    [Callable] public void OnClickOfficialTwitterButton() => Machine.Current.Open(OnyrSetting.OFFICIAL_TWITTER_URL);
}
