using ONYR.Libraries.CommonError;
using ONYR.UI.Common.Maintenance;
using ONYR.UI.Common.ServiceEnd;
using ONYR.UI.Scenes.Myroom;

namespace ONYR.Common;

/// <summary>
/// What the game does when an answer tells of the service as a whole. Each case shows its own window and then ends the call with its own exception,
/// so that the caller never goes on.
/// </summary>
public abstract class ServiceHooks : StartupReports
{
    private const string ForceUpdateHeader = "FORCE-UPDATE-FLAG", UpdateIsDue = "1";

    private bool isResourceUpdateDue;

    public IEnumerator? OnGeneralWebApiCompleted(IApiResponseData originResponse, Action? onComplete = null)
    {
        onComplete?.Invoke();
        return null;
    }

    /// <summary>Maintenance first, then restrictions, then a new day.</summary>
    public IEnumerator? OnGeneralWebApiInterrupt(IApiResponseData? originResponse) => originResponse is null ? null : Interrupt(originResponse);

    private IEnumerator Interrupt(IApiResponseData answer)
    {
        var status = (MaintenanceStatus)answer.MaintenanceStatus;
        if (!Enum.IsDefined(status)) status = MaintenanceStatus.NONE;
        MaintenanceInformation.Instance.MaintenanceStatus = status;
        if (status == MaintenanceStatus.NONE) MaintenanceInformation.Instance.UpdateMaintenanceList(null);
        else if (answer is not GetMaintenanceListResponseData) yield return ExecuteMaintenanceProcessAsync(answer.GetType(), status);

        UserData.RestrictionType = answer.RestrictionType;
        if (answer.RestrictionType != 0 && !IsOnTheWayToTitle && RestrictionTarget.TryGetRestrictionDsiplayType(answer.GetType(), out var display))
        {
            yield return RestrictionWindow.Instance!.OpenAsync(display).OrFail();
            throw new RestrictionExeption(StatusCode.EXECUTE_RESTRICTION, "機能制限されています。");
        }

        var day = DateChangeManager.Instance;
        if (answer.ApplicationReloadFlag != 1 || !day.IsOpenDateChange || day.IsProcessingDateChange) yield break;
        day.IsProcessingDateChange = day.IsLoginBonusRequest = true;
        NavigationHelper.AllWindowClose();
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        yield return day.OpenChangeDateWindowAsync().OrFail();
        throw new DateChangeExeption(StatusCode.EXECUTE_DATE_CHANGE, "日付変更対応が行われています");
    }

    /// <summary>The title tells of restrictions itself, to those who want to begin; without the answers before it there would be no title.</summary>
    private static bool IsOnTheWayToTitle => CommonManager.Instance.AppSequence == ApplicationSequence.START_UP
        || NavigationHelper.CompareScene(SceneType.TITLE_SCENE) || NavigationHelper.CompareScene(SceneType.VERSION_CHANGE_SCENE);

    /// <summary>A maintenance of a part of the service only concerns the calls that it stops.</summary>
    private IEnumerator ExecuteMaintenanceProcessAsync(Type responseType, MaintenanceStatus status)
    {
        var isPartial = status == MaintenanceStatus.PARTIAL;
        if (isPartial && !IsIn(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE))
        {
            Debug.Log("部分メンテナンス対象APIでない為、メンテナンス表示処理をスキップしました。");
            yield break;
        }
        // Before the start is over the server can't be asked what exactly is under maintenance.
        var id = 0;
        if (SystemInitializer.isInitialized)
        {
            yield return MaintenanceApiClient.GetMaintenanceList(MaintenanceInformation.Instance.UpdateMaintenanceList);
            if (MaintenanceInformation.Instance.Stops(responseType) is not { } data)
            {
                Debug.Log("メンテナンス表示処理をスキップしました。");
                yield break;
            }
            id = data.maintenance_id;
        }
        if (isPartial && IsIn(MaintenanceConst.PARTIAL_MAINTENANCE_PASS_API_TABLE))
        {
            Debug.Log("部分メンテナンス時の通過対象APIの為、メンテナンス表示処理をスキップしました。");
            yield break;
        }
        Debug.Log($"[CommonManager] {(isPartial ? "部分" : "全体")}メンテナンス");
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        // A part of the service leaves the home open. Without any of it the title is the place to wait.
        var wayOn = isPartial ? WebviewWindow.FooterButtonType.HOME : WebviewWindow.FooterButtonType.TITLE;
        yield return MaintenanceManager.Instance.OpenMaintenanceWindowAsync(id, wayOn).OrFail();
        throw new MaintenanceException(StatusCode.EXECUTE_MAINTENANCE, "メンテナンスが行われています");

        bool IsIn(IReadOnlyDictionary<MaintenanceType, string[]> calls) => calls.Values.Any(names => names.Contains(responseType.Name));
    }

    public IEnumerator? OnGeneralForceUpdate(IReadOnlyDictionary<string, string> headerDic) =>
        headerDic.GetValueOrDefault(ForceUpdateHeader) == UpdateIsDue ? ForceUpdate() : null;

    private static IEnumerator ForceUpdate()
    {
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        ForceUpdateWindow.Instance!.Open();
        throw new ForceUpdateException(StatusCode.FORCE_UPDATE_ERROR, "強制アップデートを行う");
    }

    /// <summary>An answer that names no versions leaves the stored ones as they are. A raid is fought to its end before new content is fetched.</summary>
    public IEnumerator? OnGeneralResourceVersionCheckAndUpdate(IApiResponseData apiResponseData, IReadOnlyDictionary<string, object?> headerDic)
    {
        apiResponseData.VersionStatus = Text("VersionStatus");
        apiResponseData.ResourceVersion = Text("AssetVer");
        apiResponseData.CpkVersion = Text("CpkVer");
        if (apiResponseData is { ResourceVersion.Length: > 0, CpkVersion.Length: > 0 })
            VersionDataSetting.SaveVersionDataForPrefs(apiResponseData.ResourceVersion, apiResponseData.CpkVersion);
        // The start is about to fetch the newest lists itself.
        if (CommonManager.Instance.AppSequence == ApplicationSequence.START_UP && !SystemInitializer.isInitialized) return null;
        // The next requests name the new versions, so that the server doesn't tell again.
        isResourceUpdateDue |= apiResponseData.VersionStatus == UpdateIsDue;
        if (!isResourceUpdateDue || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) return null;
        isResourceUpdateDue = false;
        ResourceUpdateWindow.Instance!.Open(new ResourceUpdateWindowParameter { ChangeWindowCallBack = GoToChangeVersionScene });
        throw new ResourceUpdateException(StatusCode.RESOURCE_UPDATE_ERROR, "リソースアップデートを行う");

        string Text(string claim) => headerDic.GetValueOrDefault(claim)?.ToString() ?? "";
    }

    private static void GoToChangeVersionScene() => NavigationHelper.GoToScene(SceneType.VERSION_CHANGE_SCENE, SceneParameterBase.DefaultParam);

    public IEnumerator? OnReceivedServiceEnd(string actionName)
    {
        if (ServiceEndManager.IsExcludeServiceEndProcess(actionName)) return null;
        CommonManager.Instance.RepeatAppInitialize();
        throw new ServiceEndException(StatusCode.SERVICE_END, "サービスが終了しました");
    }
}
