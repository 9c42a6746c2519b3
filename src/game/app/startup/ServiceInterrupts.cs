/*
 * Turns service-wide news in a server answer into a window and an exception. A null result, or a
 * routine that runs to its end, lets the caller go on; an exception ends its work. The service end
 * and new versions throw during the call itself, while the other cases throw only once the
 * returned routine runs. State is kept outside, in objects such as MaintenanceInformation and
 * DateChangeManager, and affects how later answers are treated.
 */
using ONYR.UI.Common.Maintenance;
using ONYR.UI.Common.ServiceEnd;
using ONYR.UI.Scenes.Myroom;
using static ONYR.Config.Const.VersionDataConst;
using FooterButtonType = ONYR.UI.Common.Window.WebviewWindow.FooterButtonType;

namespace ONYR.Common;

/// <summary>
/// What the server says of the whole service beside each answer: maintenance, restrictions, a new day, new versions, its end.
/// Each case shows a window of its own and ends the work that waits for the answer.
/// </summary>
public static class ServiceInterrupts
{
    public static IEnumerator? OnReceivedServiceEnd(string actionName)
    {
        if (ServiceEndManager.IsExcludeServiceEndProcess(actionName)) return null;
        CommonManager.Instance.RepeatAppInitialize();
        throw new ServiceEndException(StatusCode.SERVICE_END, "サービスが終了しました");
    }

    public static IEnumerator? OnGeneralForceUpdate(IReadOnlyDictionary<string, string> headerDic) =>
        headerDic.GetValueOrDefault("FORCE-UPDATE-FLAG") == $"{(int)ForceUpdateValue.UPDATE}" ? ForceUpdate() : null;

    private static IEnumerator ForceUpdate()
    {
        yield return LoadingWindow.Instance!.CloseAsync();
        ForceUpdateWindow.Instance!.Open();
        throw new ForceUpdateException(StatusCode.FORCE_UPDATE_ERROR, "強制アップデートを行う");
    }

    /// <summary>A version that is not told never replaces a known one.</summary>
    public static IEnumerator? OnGeneralResourceVersionCheckAndUpdate(IApiResponseData apiResponseData, IReadOnlyDictionary<string, object?> claims)
    {
        // Both versions must come as non-empty strings, or neither is stored: with AssetVer "12"
        // and CpkVer "" the known pair stays. If just one of the two differs, both are saved.
        if (claims.GetValueOrDefault("AssetVer") is string { Length: > 0 } assets && claims.GetValueOrDefault("CpkVer") is string { Length: > 0 } archives
            && (assets, archives) != (WebApiSettings.AssetBundleVersion, WebApiSettings.CpkVersion))
            VersionDataSetting.SaveVersionDataForPrefs(assets, archives);
        // The versions above are stored even when this returns null. A missing claim gives null,
        // which doesn't equal the text of NO_MATCH, so no window opens.
        if (claims.GetValueOrDefault("VersionStatus") as string != $"{(int)VersionCheckValue.NO_MATCH}" || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) return null;
        ResourceUpdateWindow.Instance!.Open(new ResourceUpdateWindowParameter
        {
            ChangeWindowCallBack = () => NavigationHelper.GoToScene(SceneType.VERSION_CHANGE_SCENE, SceneParameterBase.DefaultParam),
        });
        throw new ResourceUpdateException(StatusCode.RESOURCE_UPDATE_ERROR, "リソースアップデートを行う");
    }

    public static IEnumerator OnGeneralWebApiInterrupt(IApiResponseData response)
    {
        yield return CheckMaintenance(response);
        yield return CheckRestriction(response);
        yield return CheckDateChange(response);
    }

    private static IEnumerator CheckMaintenance(IApiResponseData response)
    {
        var (information, type) = (MaintenanceInformation.Instance, response.GetType());
        // A number that the enum doesn't define counts as NONE and is then handled just like it.
        var status = Enum.IsDefined((MaintenanceStatus)response.MaintenanceStatus) ? (MaintenanceStatus)response.MaintenanceStatus : MaintenanceStatus.NONE;
        information.MaintenanceStatus = status;
        if (status == MaintenanceStatus.NONE) information.UpdateMaintenanceList(null);
        // The answer to the list request made below has to stop here, or it would ask for the list
        // again.
        if (status == MaintenanceStatus.NONE || response is GetMaintenanceListResponseData) yield break;
        if (status == MaintenanceStatus.PARTIAL && !Stops(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE, type)) yield break;

        var id = 0;
        // Before the start is over no list is requested, and the window opens with id 0.
        if (SystemInitializer.isInitialized)
        {
            yield return MaintenanceApiClient.GetMaintenanceList(information.UpdateMaintenanceList);
            // EMERGENCY goes before NORMAL, and a partial entry is looked up only when both are
            // missing. If the fresh list has none of them, the call goes on despite the status.
            var found = information.GetMaintenanceData(MaintenanceType.EMERGENCY) ?? information.GetMaintenanceData(MaintenanceType.NORMAL);
            if (found is null && !MaintenanceInformation.TryGetPartialMaintenanceData(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE, type, out found)) yield break;
            if (status == MaintenanceStatus.PARTIAL && Stops(MaintenanceConst.PARTIAL_MAINTENANCE_PASS_API_TABLE, type)) yield break;
            id = found.maintenance_id;
        }
        var footer = status == MaintenanceStatus.PARTIAL && SystemInitializer.isInitialized ? FooterButtonType.HOME : FooterButtonType.INACTIVE;
        // The way home waits until the player closes the page, so nobody here waits for it.
        CommonUI.Instance.StartRoutine(MaintenanceManager.Instance.OpenMaintenanceWindowAsync(id, footer));
        throw new MaintenanceException(StatusCode.EXECUTE_MAINTENANCE, "メンテナンスが行われています");
    }

    /// <summary>
    /// Compares the bare class name, case included, so renaming a response class means changing the
    /// tables as well.
    /// </summary>
    private static bool Stops(IReadOnlyDictionary<MaintenanceType, string[]> table, Type response) => table.Values.Any(names => names.Contains(response.Name));

    private static IEnumerator CheckRestriction(IApiResponseData response)
    {
        // Stored before the lookup, so it is kept also for answers whose type has no window.
        UserData.RestrictionType = response.RestrictionType;
        if (!RestrictionTarget.TryGetRestrictionDsiplayType(response.GetType(), out var displayType)) yield break;
        yield return RestrictionWindow.Instance!.OpenAsync(displayType);
        throw new RestrictionExeption(StatusCode.EXECUTE_RESTRICTION, "機能制限されています。");
    }

    private static IEnumerator CheckDateChange(IApiResponseData response)
    {
        var dates = DateChangeManager.Instance;
        if (response.ApplicationReloadFlag != 1 || !dates.IsOpenDateChange || dates.IsProcessingDateChange) yield break;
        // Set before the first wait, so that another answer coming in meanwhile leaves at the
        // check above. Nothing in this class sets it back.
        dates.IsProcessingDateChange = dates.IsLoginBonusRequest = true;
        NavigationHelper.AllWindowClose();
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return dates.OpenChangeDateWindowAsync();
        throw new DateChangeExeption(StatusCode.EXECUTE_DATE_CHANGE, "日付変更対応が行われています");
    }
}
