using ONYR.UI.Common.Maintenance;
using ONYR.UI.Common.ServiceEnd;

namespace ONYR.Common;

// What the game does when an answer tells of the service as a whole. Each case shows its own window and then ends the call with its own
// exception, so that the caller never goes on.
public sealed partial class CommonManager
{
    private const string ForceUpdateHeader = "FORCE-UPDATE-FLAG", UpdateIsDue = "1";

    private bool isResourceUpdateDue;

    /// <summary>Lets every answer through to its caller: the game has nothing of its own to do after a success.</summary>
    public IEnumerator? OnGeneralWebApiCompleted(IApiResponseData originResponse, Action? onComplete = null)
    {
        onComplete?.Invoke();
        return null;
    }

    /// <summary>Maintenance first, then restrictions, then a new day.</summary>
    public IEnumerator? OnGeneralWebApiInterrupt(IApiResponseData? originResponse) =>
        originResponse is null ? null : Interrupt(originResponse);

    private static IEnumerator Interrupt(IApiResponseData answer)
    {
        var status = (MaintenanceStatus)answer.MaintenanceStatus;
        if (!Enum.IsDefined(status)) status = MaintenanceStatus.NONE;
        MaintenanceInformation.Instance.MaintenanceStatus = status;
        if (status == MaintenanceStatus.NONE) MaintenanceInformation.Instance.UpdateMaintenanceList(null);
        else if (answer is not GetMaintenanceListResponseData) yield return ExecuteMaintenanceProcessAsync(answer.GetType(), status);

        UserData.RestrictionType = answer.RestrictionType;
        if (answer.RestrictionType != 0) yield return ExecuteRestrictionProcessAsync(answer.GetType());

        var day = DateChangeManager.Instance;
        if (answer.ApplicationReloadFlag != 1 || !day.MayInterrupt) yield break;
        day.IsProcessingDateChange = day.IsLoginBonusRequest = RealRoster.IsOutdated = true;
        yield return ExecuteDateChangeProcessAsync();
    }

    /// <summary>A maintenance of a part of the service only concerns the calls that it stops.</summary>
    private static IEnumerator ExecuteMaintenanceProcessAsync(Type responseDataType, MaintenanceStatus maintenanceStatus)
    {
        var isPartial = maintenanceStatus == MaintenanceStatus.PARTIAL;
        var part = MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE.FirstOrDefault(entry => entry.Value.Contains(responseDataType.Name)).Key;
        if (isPartial && part == MaintenanceType.NONE)
        {
            Debug.Log("部分メンテナンス対象APIでない為、メンテナンス表示処理をスキップしました。");
            yield break;
        }
        var (data, isOpen) = (default(MaintenanceData), true);
        yield return GetMaintenanceListAsync(responseDataType, (found, isDue) => (data, isOpen) = (found, isDue));
        if (isPartial && isOpen && MaintenanceConst.PARTIAL_MAINTENANCE_PASS_API_TABLE.GetValueOrDefault(part, [])
            .Contains(responseDataType.Name))
        {
            Debug.Log("部分メンテナンス時の通過対象APIの為、メンテナンス表示処理をスキップしました。");
            yield break;
        }
        Debug.Log(isPartial ? "[CommonManager] 部分メンテナンス：" + part : "[CommonManager] 全体メンテナンス");
        if (isOpen) yield return MeetMaintenance(data, maintenanceStatus, part);
        else Debug.Log("メンテナンス表示処理をスキップしました。");
    }

    /// <summary>
    /// Tells which maintenance stops a call, and whether there is one. Before the start is over the server can't be asked: then there is.
    /// </summary>
    private static IEnumerator GetMaintenanceListAsync(Type responseDataType, Action<MaintenanceData?, bool> onComplete)
    {
        if (!SystemInitializer.isInitialized)
        {
            onComplete(null, true);
            yield break;
        }
        yield return MaintenanceApiClient.GetMaintenanceList(MaintenanceInformation.Instance.UpdateMaintenanceList);
        var data = MaintenanceInformation.Instance.Stops(responseDataType);
        onComplete(data, data is not null);
    }

    private static IEnumerator DisplayMaintenanceWindow(MaintenanceData? data, MaintenanceStatus maintenance)
    {
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        // A download's window would cover the notice and its only button.
        foreach (var download in World.Current.Scenes.Find<AppDataUpdateWindow>()) yield return download.CloseAsync().OrFail();
        yield return GoToMaintenanceWindowAsync(data, maintenance).OrFail();
        throw new MaintenanceException(StatusCode.EXECUTE_MAINTENANCE, "メンテナンスが行われています");
    }

    /// <summary>A part of the service leaves the home open. Without any of it the title is the place to wait.</summary>
    private static Task GoToMaintenanceWindowAsync(MaintenanceData? maintenanceData, MaintenanceStatus maintenanceStatus) =>
        MaintenanceManager.Instance.OpenMaintenanceWindowAsync(maintenanceData?.maintenance_id ?? 0,
            maintenanceStatus == MaintenanceStatus.PARTIAL ? WebviewWindow.FooterButtonType.HOME : WebviewWindow.FooterButtonType.TITLE);

    private static IEnumerator ExecuteRestrictionProcessAsync(Type responceType)
    {
        if (IsOnTheWayToTitle || !RestrictionTarget.TryGetRestrictionDsiplayType(responceType, out var display)) yield break;
        yield return RestrictionWindow.Instance!.OpenAsync(display).OrFail();
        throw new RestrictionExeption(StatusCode.EXECUTE_RESTRICTION, "機能制限されています。");
    }

    /// <summary>
    /// The title tells of restrictions itself, to those who want to begin; without the answers before it there would be no title.
    /// </summary>
    private static bool IsOnTheWayToTitle => Instance.AppSequence == ApplicationSequence.START_UP
        || NavigationHelper.CompareScene(SceneType.TITLE_SCENE) || NavigationHelper.CompareScene(SceneType.VERSION_CHANGE_SCENE);

    private static IEnumerator ExecuteDateChangeProcessAsync()
    {
        yield return CommonUI.Outlive(new Task(TellOfNewDay()));
        throw new DateChangeExeption(StatusCode.EXECUTE_DATE_CHANGE, "日付変更対応が行われています");
    }

    private static IEnumerator TellOfNewDay()
    {
        NavigationHelper.AllWindowClose();
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        yield return GoToDateChangeWindowAsync().OrFail();
    }

    private static Task GoToDateChangeWindowAsync() => DateChangeManager.Instance.OpenChangeDateWindowAsync();

    public IEnumerator? OnGeneralForceUpdate(IReadOnlyDictionary<string, string> headerDic) =>
        headerDic.GetValueOrDefault(ForceUpdateHeader) == UpdateIsDue ? ForceUpdate() : null;

    private static IEnumerator ForceUpdate()
    {
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        OpenForceUpdateWindow();
        throw new ForceUpdateException(StatusCode.FORCE_UPDATE_ERROR, "強制アップデートを行う");
    }

    private static void OpenForceUpdateWindow() => ForceUpdateWindow.Instance!.Open();

    /// <summary>
    /// An answer that names no versions leaves the stored ones as they are. A raid is fought to its end before new content is fetched.
    /// </summary>
    public IEnumerator? OnGeneralResourceVersionCheckAndUpdate(IApiResponseData apiResponseData,
        IReadOnlyDictionary<string, object?> headerDic)
    {
        apiResponseData.VersionStatus = Text("VersionStatus");
        apiResponseData.ResourceVersion = Text("AssetVer");
        apiResponseData.CpkVersion = Text("CpkVer");
        // The host has updated while this guest played on.
        if (OnyrSetting.OnlyContentVersion is { } own && apiResponseData.ResourceVersion is { Length: > 0 } newest && newest != own)
            return ForceUpdate();
        if (apiResponseData is { ResourceVersion.Length: > 0, CpkVersion.Length: > 0 })
            VersionDataSetting.SaveVersionDataForPrefs(apiResponseData.ResourceVersion, apiResponseData.CpkVersion);
        // The start is about to fetch the newest lists itself, also those that a raid has put off.
        if (!SystemInitializer.isInitialized && IsOnTheWayToTitle)
        {
            isResourceUpdateDue = false;
            return null;
        }
        // The next requests name the new versions, so that the server doesn't tell again.
        isResourceUpdateDue |= apiResponseData.VersionStatus == UpdateIsDue;
        if (!isResourceUpdateDue || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) return null;
        isResourceUpdateDue = false;
        OpenResourceUpdateWindow(new() { ChangeWindowCallBack = GoToChangeVersionScene });
        throw new ResourceUpdateException(StatusCode.RESOURCE_UPDATE_ERROR, "リソースアップデートを行う");

        string Text(string claim) => headerDic.GetValueOrDefault(claim)?.ToString() ?? "";
    }

    private static void OpenResourceUpdateWindow(ResourceUpdateWindowParameter param) => ResourceUpdateWindow.Instance!.Open(param);

    /// <summary>The news may have come in the middle of another change, which would refuse this one.</summary>
    private static void GoToChangeVersionScene() =>
        IntrruptGoToScene(SceneType.VERSION_CHANGE_SCENE, new() { isForceSceneTransition = true });

    public IEnumerator? OnReceivedServiceEnd(string actionName)
    {
        if (ServiceEndManager.IsExcludeServiceEndProcess(actionName)) return null;
        RepeatAppInitialize();
        throw new ServiceEndException(StatusCode.SERVICE_END, "サービスが終了しました");
    }
}
