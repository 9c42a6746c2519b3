namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Which calls a partial maintenance stops, by the names of their response records.</summary>
public static class MaintenanceConst
{
    /// <summary>A file that is there only while the whole service is down.</summary>
    public static string EMERGENCY_MAINTENANCE_FILE_URL => OnyrSetting.STATUS_FILE_URL + "emergency_maintenance";

    public static readonly IReadOnlyDictionary<MaintenanceType, string[]> PARTIAL_MAINTENANCE_API_TABLE =
        new Dictionary<MaintenanceType, string[]>
        {
            [MaintenanceType.BIG_BATTLE] =
        [
            "SetBattleStartTimeResponseData", "SetBattleDataResponseData", "ContinueResponseData", "RescueResponseData",
            "RetireResponseData",
            "ClearResponseData", "LoseResponseData", "ChangeHostUserResponseData", "SingleClearResponseData", "SingleLoseResponseData",
            "SurvivalStatusResponseData", "MemberConnectionStatusResponseData",
            "DismissedRoomResponseData", "CheckJoinRoomResponseData", "CheckExitRoomResponseData", "EntryRoomResponseData",
            "ReserveRoomResponseData",
            "GetBigBattleRequestListResponseData", "ExitRoomResponseData", "ErrorExitRoomResponseData", "SetMatchingConditionResponseData",
            "SetMatchingMainDeckNumberResponseData", "GoBattleResponseData",
            "TopResponseData", "GetBigBattleStageListResponseData", "GetBigBattleStageInfoResponseData", "RequestChatRoomResponseData",
            "StartBigBattleResponseData", "GetBigBattleResultResponseData", "StartSingleBigBattleResponseData",
            "GetSingleBigBattleResultResponseData",
        ],
            [MaintenanceType.COIN_SHOP] =
            ["CheckAlertApiResponseData", "ExecuteApiResponseData", "ProductListApiResponseData", "UnconsumedListApiResponseData"],
            [MaintenanceType.GACHA] =
            ["GetGachaListResponseData", "ExecuteGachaResponseData", "GetUserGachaTicketListResponseData", "GetGachaOddsListResponseData"],
        };

    /// <summary>Listed above, but let through.</summary>
    public static readonly IReadOnlyDictionary<MaintenanceType, string[]> PARTIAL_MAINTENANCE_PASS_API_TABLE =
        new Dictionary<MaintenanceType, string[]>
        {
            [MaintenanceType.BIG_BATTLE] = ["CheckJoinRoomResponseData"],
        };
}

/// <summary>Calls whose answers may tell of a date change without anything being done about it.</summary>
public static class DateChangeConst
{
    public static readonly string[] IGNORE_DATE_CHANGE_API_ARRAY = ["GetUserDataResponseData", "GetHomeDataResponseData"];
}
