namespace ONYR.UI.Common.Maintenance;

/// <summary>A file outside the game server tells that the whole service is down, also when no server can answer.</summary>
public static class MaintenanceFileManager
{
    private const int TIME_OUT = 10;
    private const float FadeTime = ScreenFader.FADE_DEFAULT_VALUE;

    /// <summary>
    /// Ends the start when the file is there, after its window has been shown. Any other answer, or none, lets the game start.
    /// </summary>
    public static IEnumerator CheckMaintenanceFileAsync(Action createWindowMethod)
    {
        var isThere = false;
        yield return new WebRequest(TIME_OUT).GetAsync(MaintenanceConst.EMERGENCY_MAINTENANCE_FILE_URL, null, _ => isThere = true, null);
        if (isThere) yield return OpenMaintenanceWindowAsync(createWindowMethod);
    }

    public static IEnumerator OpenMaintenanceWindowAsync(Action createWindowMethod)
    {
        yield return CommonUI.PlayFadeOutAsync(FadeTime);
        if (LoadingWindow.Instance is LoadingWindow loading) yield return loading.CloseAsync();
        createWindowMethod();
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        throw new MaintenanceException(StatusCode.EXECUTE_MAINTENANCE, "メンテナンスが行われています");
    }
}
