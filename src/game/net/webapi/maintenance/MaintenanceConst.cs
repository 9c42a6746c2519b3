/*
 * Tells by two tables whether a partial maintenance stops a call: the first lists the response
 * records that are stopped, the second the exceptions. A reader needs both, since
 * CheckJoinRoomResponseData is in the first under BIG_BATTLE and let through by the second.
 * Records are known by their bare class names, without a namespace, so two records of the same
 * name count as one.
 */
using Plovak.Brova.Client.Purchase;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>
/// Which calls a partial maintenance stops, by the names of their response records. Names without a record are calls that the client
/// never makes.
/// </summary>
public static class MaintenanceConst
{
    /// <summary>A file that is there only while the whole service is down.</summary>
    public static string EMERGENCY_MAINTENANCE_FILE_URL => OnyrSetting.STATUS_FILE_URL + "emergency_maintenance";

    /// <summary>
    /// Names written with nameof follow a rename of the record or fail to compile; those in quotes
    /// must be kept right by hand. NORMAL and EMERGENCY have no entry, as they stop the whole
    /// service, so look types up with TryGetValue: the indexer throws for a missing key. The pass
    /// table has a key for BIG_BATTLE alone and needs the same care with COIN_SHOP and GACHA.
    /// </summary>
    public static readonly IReadOnlyDictionary<MaintenanceType, string[]> PARTIAL_MAINTENANCE_API_TABLE =
        new Dictionary<MaintenanceType, string[]>
        {
            [MaintenanceType.BIG_BATTLE] =
            [
                nameof(SetBattleStartTimeResponseData), nameof(SetBattleDataResponseData), nameof(ContinueResponseData),
                nameof(RescueResponseData), nameof(RetireResponseData), nameof(ClearResponseData), nameof(LoseResponseData),
                nameof(ChangeHostUserResponseData), nameof(SingleClearResponseData), nameof(SingleLoseResponseData),
                nameof(SurvivalStatusResponseData), nameof(MemberConnectionStatusResponseData), nameof(DismissedRoomResponseData),
                nameof(CheckJoinRoomResponseData), nameof(CheckExitRoomResponseData), nameof(EntryRoomResponseData),
                "ReserveRoomResponseData", nameof(GetBigBattleRequestListResponseData), "ExitRoomResponseData",
                "ErrorExitRoomResponseData", "SetMatchingConditionResponseData", nameof(SetMatchingMainDeckNumberResponseData),
                nameof(GoBattleResponseData), nameof(TopResponseData), nameof(GetBigBattleStageListResponseData),
                nameof(GetBigBattleStageInfoResponseData), nameof(RequestChatRoomResponseData), nameof(StartBigBattleResponseData),
                nameof(GetBigBattleResultResponseData), nameof(StartSingleBigBattleResponseData),
                nameof(GetSingleBigBattleResultResponseData),
            ],
            [MaintenanceType.COIN_SHOP] =
            [
                nameof(CheckAlertApiResponseData), nameof(ExecuteApiResponseData), nameof(ProductListApiResponseData),
                nameof(UnconsumedListApiResponseData),
            ],
            [MaintenanceType.GACHA] =
            [
                nameof(GetGachaListResponseData), nameof(ExecuteGachaResponseData), nameof(GetUserGachaTicketListResponseData),
                nameof(GetGachaOddsListResponseData),
            ],
        };

    /// <summary>Listed above, but let through.</summary>
    public static readonly IReadOnlyDictionary<MaintenanceType, string[]> PARTIAL_MAINTENANCE_PASS_API_TABLE =
        new Dictionary<MaintenanceType, string[]>
        {
            [MaintenanceType.BIG_BATTLE] = [nameof(CheckJoinRoomResponseData)],
        };
}
