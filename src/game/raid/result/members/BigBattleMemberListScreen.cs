/*
 * Lists a raid's members after a win or a loss. Of() builds the parameter from the result, and the
 * screen hands it to its controller once the friend list is there or its request has ended.
 * Leaving releases the controller.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

public sealed class BigBattleMemberListScreenParameter : ScreenParameterBase
{
    public BigBattleResultRoomMemberData[] battleMembers { get; init; } = [];
    public int bigBattleStageId { get; init; }
    public int bigBattleRoomId { get; init; }
    public int roomIncrementCount { get; init; }
    public bool isLose { get; init; }

    /// <summary>
    /// Used for both outcomes. A result without members gives an empty list instead of null.
    /// </summary>
    public static BigBattleMemberListScreenParameter Of(GetBigBattleResultResponseData result, int roomId, int count, bool isLose) => new()
    {
        battleMembers = result.room_member_data ?? [],
        bigBattleStageId = result.big_battle_stage_id,
        bigBattleRoomId = roomId,
        roomIncrementCount = count,
        isLose = isLose,
        isEnableFade = true,
        isEnableTips = false,
    };
}

/// <summary>The end of a raid in a room: who took part, and the choice between another round and the way home.</summary>
public sealed class BigBattleMemberListScreen : ScreenBase
{
    [Authored] private BigBattleMemberListScreenController MemberListScreenCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // Without its own parameter the screen fetches nothing and sets up no rows.
        if (parameter is not BigBattleMemberListScreenParameter raid) return null;
        // Friends are requested only while the list is null. Setup runs on completion, so a failed
        // request doesn't keep the members from being shown.
        var player = UserData.Player;
        // The loading before the next round marks friends by this list.
        return Task.Empty().ContinueWith(() => player.FriendList is not null ? null : FriendApiClient.GetFriendList(answer =>
            player.FriendList = answer.user_list?.Select(friend => new UserLiteData(friend)).ToList()))
                .OnComplete(_ => MemberListScreenCtrl.Setup(raid));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        MemberListScreenCtrl.Release();
        return null;
    }

    protected override bool OnBackKey() => false;
}
