/*
 * Writes a log line for the notices it knows and then runs the action that its owner has set for
 * that kind. RealtimeSession finds it as a listener and calls OnRealtimeNotice. SetupEvents
 * supplies the actions; until then it only logs.
 */
namespace ONYR.Network.Realtime;

/// <summary>Logs the room service's notices, and passes chosen ones on to its owner.</summary>
public sealed class RealtimeMessageHelper : ComponentBase, IRealtimeListener
{
    /// <summary>What runs at one kind of notice, with the notice's argument.</summary>
    public sealed record RealtimeEvent(RealtimeNotice messageType, Action<object?> eventDelegate)
    {
        /// <summary>Calls a component's callable method by name, as long as the component exists.</summary>
        public RealtimeEvent(RealtimeNotice messageType, Component target, string method) : this(messageType, argument =>
        {
            // Checked at each notice, since the target may have been destroyed after the setup. A
            // method name that isn't found does nothing.
            if (target.Exists()) Callables.Find(target.GetType(), method)?.Call(target, argument);
        })
        { }
    }

    private IReadOnlyList<RealtimeEvent> realtimeEvents = [];

    /// <summary>
    /// Replaces the earlier entries and keeps the caller's list itself, so later changes to that
    /// list take effect.
    /// </summary>
    public void SetupEvents(IReadOnlyList<RealtimeEvent> events) => realtimeEvents = events;

    /// <summary>
    /// The first entry of a kind wins; a second one for the same kind doesn't run.
    /// </summary>
    public Action<object?>? GetRealtimeEvent(RealtimeNotice kind) =>
        realtimeEvents.FirstOrDefault(entry => entry.messageType == kind)?.eventDelegate;

    public void OnRealtimeNotice(RealtimeNotice notice, object? argument)
    {
        switch (notice)
        {
            case RealtimeNotice.Connected: Debug.Log("ルームサービス接続"); break;
            case RealtimeNotice.LeftRoom: Debug.Log("ルーム退室"); break;
            case RealtimeNotice.MasterClientSwitched: Debug.Log("ホストユーザ切り替え"); break;
            case RealtimeNotice.CreateRoomFailed: Debug.LogError("ルーム作成失敗"); break;
            case RealtimeNotice.JoinRoomFailed: Debug.LogError("ルーム参加失敗"); break;
            case RealtimeNotice.CreatedRoom: Debug.Log("ルーム作成成功"); break;
            case RealtimeNotice.Disconnected: Debug.Log("ルームサービス切断"); break;
            case RealtimeNotice.ConnectionLost: Debug.LogError("ルームサービスとの接続が切れました"); break;
            case RealtimeNotice.ConnectFailed: Debug.LogError("ルームサービス接続失敗"); break;
            case RealtimeNotice.RoomListUpdated: Debug.Log("ルーム内メンバーリスト更新"); break;
            case RealtimeNotice.JoinedRoom: Debug.Log("ルーム入室"); break;
            case RealtimeNotice.PlayerConnected: Debug.Log("他プレイヤー入室"); break;
            case RealtimeNotice.PlayerDisconnected: Debug.Log("他プレイヤー退出"); break;
        }
        // Kinds without a case above, such as RandomJoinFailed, still get here. An exception from
        // the action is caught in RealtimeSession, which goes on to the next listener.
        GetRealtimeEvent(notice)?.Invoke(argument);
    }
}
