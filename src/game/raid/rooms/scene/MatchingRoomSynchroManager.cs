/*
 * Carries room notices both ways: a static sender wraps one in an RPC message, and on arrival the
 * message's Deliver calls the matching Set method here. Greetings and the opening of the room go
 * to RoomScreen, which may be unset, so they are dropped then. The rest go to the hub and need its
 * instance.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>Sends and receives the host's word to its waiting room.</summary>
public sealed partial class MatchingRoomSynchroManager : SingletonComponentBase<MatchingRoomSynchroManager>
{
    public BigBattleRoomDefaultScreen? RoomScreen { get; set; }

    private static BigBattleRoomUI Hub => BigBattleRoomUI.Instance;

    public static void SendRoomOpenData() => RpcManager.Send(new GetRoomOpenData());
    public static void SendRoomExitLockData() => RpcManager.Send(new GetRoomExitLockData());
    public static void SendRoomExitData() => RpcManager.Send(new GetRoomExitData());
    public static void SendBattleStartAdvancedNotice() => RpcManager.Send(new GetBattleStartAdvancedNotice());

    /// <summary>
    /// Takes the sender's user id, not the greeting's number, because the screen looks up the
    /// speaker's seat by it.
    /// </summary>
    public void SetGreetingData(int userId)
    {
        if (RoomScreen.Exists()) RoomScreen.OnReceiveChatMessage(userId);
    }

    public void SetRoomOpenData()
    {
        if (RoomScreen.Exists()) RoomScreen.OnRpcReceiveAutoMatchingEnable();
    }

    public void SetRoomExitLockData() => Hub.OnRpcReceiveRoomExitLock();
    public void SetRoomExitData() => Hub.RoomForceExit();
    public void SetBattleStartData() => Hub.OnRpcReceiveBattleStart();

    public void SetBattleStartAdvancedNotice() => StartRoutine(
        Hub.OpenShortInfoPopupWindowTask(
            BigBattleRoomConst.START_BATTLE_ADVANCED_NOTICE_MESSAGE, isAllWindowClose: false, isAutoClose: true));
}
