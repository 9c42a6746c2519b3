/*
 * Holds the server's answers to the raid calls; the empty classes carry no fields of their own, so
 * for those calls a caller has only the outcome of the ApiCall to go by.
 */
namespace ONYR.Data.WebAPI.BigBattle.Response;

public sealed class SetBattleStartTimeResponseData : ApiResponseDataBase;

public sealed class ContinueResponseData : ApiResponseDataBase
{
    /// <summary>1 when the continue is granted.</summary>
    public int continue_result_status;

    /// <summary>Nobody fills it.</summary>
    public int enable_rescue_continue_number;

    /// <summary>What the player has left.</summary>
    public BattleContinueCoinData? coin;
}

/// <summary>
/// Free and paid coins are counted apart, so what the player has in all is the sum of both.
/// </summary>
public sealed class BattleContinueCoinData { public int free, payment; }

public sealed class RescueResponseData : ApiResponseDataBase;

/// <summary>
/// The number stands for a BattleStatus: 0 is NONE, 1 is LOSE.
/// </summary>
public sealed class RetireResponseData : ApiResponseDataBase { public int battle_status; }

public sealed class LoseResponseData : ApiResponseDataBase
{
    /// <summary>1 when the server has ended the raid.</summary>
    public int lose_result_status;
}

public sealed class SingleLoseResponseData : ApiResponseDataBase;

public sealed class ClearResponseData : ApiResponseDataBase;

public sealed class SingleClearResponseData : ApiResponseDataBase;

public sealed class SetBattleDataResponseData : ApiResponseDataBase;

public sealed class ChangeHostUserResponseData : ApiResponseDataBase;

public sealed class SurvivalStatusResponseData : ApiResponseDataBase { public int battle_status; }

public sealed class MemberConnectionStatusResponseData : ApiResponseDataBase
{
    public int battle_status;
    /// <summary>
    /// May be null, so test it before going through the members.
    /// </summary>
    public MemberConnectionStatusData[]? member_status_list;
}

/// <summary>
/// One member's state, with the numbers of BattleSurvivalStatus: 0 is DEAD, 1 is LIVE.
/// </summary>
public sealed class MemberConnectionStatusData { public int user_id, survival_status; }
