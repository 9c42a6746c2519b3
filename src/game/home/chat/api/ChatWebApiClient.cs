/*
 * Fetches rooms and messages and sends texts and stamps through ChatApiClient. Lists of messages
 * and sent messages share one path: Take waits for the call, sorts out failures, lets
 * ChatLocalMessageManager merge the answer with what the device holds, and reports the merged
 * whole. Send fills in the room for both kinds of message and translates the status for its
 * callers. The coroutines do their work only while somebody runs them.
 */
using Fetched = System.Action<ONYR.UI.Scenes.Myroom.Chat.Const.ChatApiResultStatus, ONYR.Data.DataCache.UserChatMessageData[]?>;
using ResultStatus = ONYR.Data.WebAPI.Chat.Response.ChatMessagesResponseData.ResultStatus;
using Sent = System.Action<ONYR.UI.Scenes.Myroom.Chat.Const.MessageSendResultType, ONYR.Data.DataCache.UserChatMessageData[]?>;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Reaches the rooms of groups and friends through the game server, and keeps what arrives on the device.</summary>
public sealed class ChatWebApiClient : IChatApiClient
{
    /// <summary>
    /// A failed call, or an answer without a list, never reaches onCompleted.
    /// </summary>
    public IEnumerator GetChatRoomList(ChatRoomType roomType, Action<UserChatRoomData[]>? onCompleted)
    {
        var call = ChatApiClient.GetChatRoomList(new() { chat_room_type = (int)roomType });
        yield return call;
        if (!call.Succeeded) yield break;
        if (call.Response.chat_room_list is { } rooms)
        {
            // The flag is set from the type that was asked for, before the callback sees the
            // rooms.
            foreach (var room in rooms) room.IsFriend = roomType == ChatRoomType.FRIEND;
            onCompleted?.Invoke(rooms);
        }
        // Comes after the callback, so the window opens over a list that has already been handed
        // on.
        if (UserData.RestrictionType != 0) RestrictionWindow.Instance!.Open(RestrictionWindow.DisplayType.CHAT);
    }

    /// <summary>
    /// Asks only for what is newer than the newest message stored on the device.
    /// </summary>
    public Task GetFirstMessageList(int roomId, ChatRoomType roomType, Fetched? onCompleted) =>
        GetNewMessageList(roomId, roomType, ChatLocalMessageManager.GetLatestChatMessageId(roomId, roomType), onCompleted);

    public Task GetNewMessageList(int roomId, ChatRoomType roomType, int latestMessageId, Fetched? onCompleted) => new(Take(
        ChatApiClient.GetChatMessageList(
            new() { chat_room_id = roomId, latest_chat_message_id = latestMessageId, chat_room_type = (int)roomType }),
        roomId, roomType, (long)ChatApiResultStatus.DISSOLUTION_ROOM, onCompleted));

    public IEnumerator SendMessage(int roomId, ChatRoomType roomType, string text, int latestMessageId, Sent? onCompleted) =>
        Send(new() { chat_message_text = ChatLocalMessageManager.ReplaceNGWordToAsterisk(text) }, roomId, roomType, latestMessageId,
            onCompleted);

    public IEnumerator SendStamp(int roomId, ChatRoomType roomType, int stampId, int latestMessageId, Sent? onCompleted) =>
        Send(new() { stamp_id = stampId }, roomId, roomType, latestMessageId, onCompleted);

    /// <summary>
    /// Expects a request that holds just its text or its stamp, and adds the room and the newest
    /// known message. Without onCompleted it passes null on, so that Take stops after the call
    /// instead of storing the answer.
    /// </summary>
    private static IEnumerator Send(SendChatMessageRequestData request, int roomId, ChatRoomType roomType, int latestId, Sent? onCompleted)
    {
        (request.chat_room_id, request.chat_room_type, request.latest_chat_message_id) = (roomId, (int)roomType, latestId);
        return Take(ChatApiClient.SendChatMessage(request), roomId, roomType, (long)MessageSendResultType.FAILED,
            onCompleted is null ? null : (status, messages) => onCompleted(SendResultOf(status), messages));
    }

    /// <summary>
    /// A message has no result of its own for a dissolved room, so DISSOLUTION_ROOM becomes FAILED.
    /// </summary>
    private static MessageSendResultType SendResultOf(ChatApiResultStatus status) => status switch
    {
        ChatApiResultStatus.SUCCESS => MessageSendResultType.SUCCESS,
        ChatApiResultStatus.DESERIALIZE_ERROR => MessageSendResultType.DESERIALIZE_ERROR,
        _ => MessageSendResultType.FAILED,
    };

    /// <summary>
    /// Answers once, after the last retry. Of failures only the given code has an answer: for a list that the room is gone, for a
    /// message any fault of the server.
    /// </summary>
    private static IEnumerator Take<T>(ApiCall<T> call, int roomId, ChatRoomType roomType, long goneCode, Fetched? onCompleted)
        where T : ChatMessagesResponseData, new()
    {
        yield return call;
        // Without a listener the answer isn't stored either.
        if (onCompleted is null) yield break;
        // Null stands for a failed call, which keeps it apart from the statuses that the server
        // sends.
        var status = call.Succeeded ? (ResultStatus?)call.Response.result_status : null;
        // Binds as A or (B and C). A failed list call whose ErrorCode equals DISSOLUTION_ROOM is
        // reported as a gone room; with another code nothing is called, and the next check ends
        // the coroutine.
        if (status == ResultStatus.INVALID_ROOM || status is null && (call.Error as WebApiException)?.ErrorCode == goneCode)
            onCompleted(ChatApiResultStatus.DISSOLUTION_ROOM, null);
        if (status != ResultStatus.SUCCESS) yield break;

        // A full room takes a while to unpack, to store and to lay out, so each of these gets a frame of its own.
        yield return null;
        (bool IsStored, UserChatMessageData[]? All)? merged = null;
        ChatLocalMessageManager.UpdateLocalMessage(roomId, roomType, call.Response.chat_message_list, call.Response.chat_block_user_list,
            (isStored, all) => merged = (isStored, all));
        yield return null;
        // When the merge has reported nothing by now, merged is still null and onCompleted isn't
        // called. A merge that couldn't be stored gives DESERIALIZE_ERROR, but still hands over
        // its messages.
        if (merged is { } room) onCompleted(room.IsStored ? ChatApiResultStatus.SUCCESS : ChatApiResultStatus.DESERIALIZE_ERROR, room.All);
    }
}
