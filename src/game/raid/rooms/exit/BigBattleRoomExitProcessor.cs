/*
 * Takes the player out of a room. Run checks the parameter, then does two things side by side:
 * Leave tells the server and steps out of the room, while Tell shows the reason. Whatever happens,
 * the end lifts the input block and, unless the parameter says to keep it, cuts the link to the
 * room service.
 */
namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>Makes one exit from a room: tells the server and the player, and ends the link to the room service.</summary>
public sealed class BigBattleRoomExitProcessor : OnyrProcessorBase
{
    private const string BackToMenu = "\n合戦場選択画面に戻ります。";

    public RoomExitParameter? ExitParameter { get; set; }

    public static BigBattleRoomExitProcessor Create(SceneObject? parent) =>
        Util.CreateObject<BigBattleRoomExitProcessor>("Room Exit", parent);

    protected override Task CreateProcessTask() => new(Run());

    private IEnumerator Run()
    {
        // The cleanup also runs when the parameter is missing or invalid. A missing one counts as
        // not keeping the link.
        try
        {
            var exit = ExitParameter ?? throw new InvalidOperationException("ルーム退場用のパラメーターが設定されていません。");
            if (!exit.Validation()) throw new ArgumentException("ルーム退場用のパラメーターが不正です。");
            // Both must end before the cleanup, so the link is cut only after the player has
            // closed the notice.
            yield return WhenAll(new Task(Leave(exit)), new Task(Tell(exit.MessageType)));
        }
        finally
        {
            // Also the blocks of whatever the exit has cut off.
            if (CommonUI.Validation()) CommonUI.DisableInputBlock();
            if (ExitParameter?.IsRealtimeConnectKeep != true) RealtimeRoom.Disconnect();
        }
    }

    private static IEnumerator Leave(RoomExitParameter exit)
    {
        if (!RoomUseTypeUtility.IsSupported(exit.UseType)) yield break;
        var (id, count) = (exit.RoomId, exit.RoomIncrementCount);
        // The answer is not checked, so a refusal by the server does not keep the player in the
        // room.
        if (exit.ExitType == RoomExitType.DISSOLUTION)
            yield return BigBattleMatchingApiClient.DismissedRoom(new() { big_battle_room_id = id, room_increment_count = count });
        // Validation lets RETREAT through without a room number. With 0 there is no room to
        // report, and the server is not called.
        if (exit.ExitType == RoomExitType.RETREAT && id != 0)
            yield return BigBattleMatchingApiClient.CheckExitRoom(new() { big_battle_room_id = id, room_increment_count = count });
        // Out before the player has read the notice, so that the others needn't wait for that. LEAVE has none, and ends with the link.
        if (exit.ExitType != RoomExitType.LEAVE) RealtimeRoom.LeaveRoom();
    }

    private IEnumerator Tell(RoomExitMessageType message)
    {
        // During maintenance the exit goes on without its own notice.
        if (message == RoomExitMessageType.NONE || MaintenanceInformation.Instance.MaintenanceStatus != MaintenanceStatus.NONE) yield break;
        var (title, text) = message switch
        {
            RoomExitMessageType.LIMITTIME_OVER => ("エラー", "ルームの制限時間が切れました。" + BackToMenu),
            RoomExitMessageType.DISSOLUTION => ("ルーム解散", "ルームが解散されました。" + BackToMenu),
            RoomExitMessageType.TIMEOUT => ("エラー", "ルーム内で一定時間操作がなかったため\nルームから退出になりました。"),
            RoomExitMessageType.CONNECTION_FAIL => (BigBattleRoomConst.CONNECTION_FAIL_TITLE, BigBattleRoomConst.CONNECTION_FAIL_MESSAGE),
            RoomExitMessageType.SUSPEND => (BigBattleRoomConst.CONNECTION_FAIL_TITLE, "ルームから退出しました。"),
            _ => ("", ""),
        };
        var dialog = new CommonWindowHelper();
        yield return dialog.CreateSystemWindow(SceneObject);
        yield return dialog.OpenWindowAsync(title, text, isAddContextSpace: true, CommonWindowButtonSetting.Kind.OK).OrFail();
        // Holds the exit open until running transitions are over, so the caller can start its own
        // change of scene afterwards.
        yield return NavigationHelper.WaitAllTransition();
    }
}
