using Disk = System.IO.File;
using Entry = ONYR.Data.DataCache.SerializableChatData.SerializableChatRoomData;
using File = Plovak.Brova.Client.Util.IO.File;

namespace ONYR.Data.DataCache;

/// <summary>The device's copy of the group and friend rooms that the player has opened. What can't be read is dropped.</summary>
public static class ChatLocalMessageManager
{
    private const int Most = 1000;

    private static string IndexPath => Folders.Current.Data + "/chat_data.bytes";

    /// <summary>0 for a room of which nothing is kept.</summary>
    public static int GetLatestChatMessageId(int roomId, ChatRoomType roomType) =>
        ReadIndex()?.Find(entry => Is(entry, roomId, roomType))?.latestMessageId ?? 0;

    /// <summary>
    /// Adds messages to a room's copy and answers with all of it, the oldest first; with false when the copy was damaged.
    /// </summary>
    public static void UpdateLocalMessage(int roomId, ChatRoomType roomType, UserChatMessageData[]? received,
        UserChatBlockUserData[]? blockedUsers, Action<bool, UserChatMessageData[]?> onCompleted)
    {
        if (received is null) return;
        var index = ReadIndex();
        var entry = index?.Find(entry => Is(entry, roomId, roomType));
        if (index is null || (entry is null ? [] : ReadMessages(roomId, roomType)) is not { } held)
        {
            DeleteLocalMessage(roomId, roomType);
            onCompleted(false, null);
            return;
        }

        var known = held.Select(message => message.chat_message_id).ToHashSet();
        var fresh = received.Where(message => blockedUsers?.Any(user => user.user_id == message.user_id) != true
            && known.Add(message.chat_message_id)).ToList();
        foreach (var message in fresh) message.chat_message_text = ReplaceNGWordToAsterisk(message.chat_message_text ?? "");
        var kept = Prune([.. held.Concat(fresh).OrderBy(message => message.chat_message_id)], dropsOld: entry is not null);

        if (entry is null || fresh.Count > 0 || kept.Length != held.Length)
        {
            if (entry is null) index.Add(entry = new() { chatRoomId = roomId, chatRoomType = (int)roomType });
            entry.messageDataPath = NameOf(roomId, roomType);
            if (kept is [.., var last]) entry.latestMessageId = last.chat_message_id;
            try
            {
                File.WriteSerialize(Folders.Current.Data + entry.messageDataPath, new SerializableChatMessageData { messageList = kept });
                WriteIndex(index);
            }
            // The disk is full, or another program holds a file: the messages come again next time.
            catch (Exception e) when (e is System.IO.IOException or UnauthorizedAccessException) { Debug.LogWarning(e.Message); }
        }
        onCompleted(true, kept);
    }

    public static void DeleteLocalMessage(int roomId, ChatRoomType roomType)
    {
        var path = Folders.Current.Data + NameOf(roomId, roomType);
        if (Disk.Exists(path)) Disk.Delete(path);
        if (ReadIndex() is not { } index) DeleteAll();
        else if (index.RemoveAll(entry => Is(entry, roomId, roomType)) > 0) WriteIndex(index);
    }

    /// <summary>The rooms' files are found by their names, so that a damaged index leaves none behind.</summary>
    public static void DeleteAll()
    {
        if (!Disk.Exists(IndexPath)) return;
        foreach (var file in System.IO.Directory.GetFiles(Folders.Current.Data, "chat_message_*.bytes")) Disk.Delete(file);
        Disk.Delete(IndexPath);
    }

    /// <summary>Both come from the server. More of either than any chat needs would hold up the game, and is left out.</summary>
    public static string ReplaceNGWordToAsterisk(string text) =>
        ChatStaticFunction.Mask(text[..Math.Min(text.Length, Most)], (UserData.NGWords ?? []).Take(Most));

    /// <summary>Players' messages go, the oldest first, while there are too many; of the rest go those that are too old.</summary>
    /// <param name="dropsOld">False for a room's first copy: the player sees all that the server has sent.</param>
    private static UserChatMessageData[] Prune(UserChatMessageData[] all, bool dropsOld)
    {
        var (most, days, now) = (ChatLimits.Message.retention_max, ChatLimits.Message.retention_period, ServerDateTime.Now);
        var surplus = most == 0 ? 0 : all.Count(message => !message.IsSystemMessage) - most;
        var kept = new List<UserChatMessageData>(all.Length);
        foreach (var message in all)
        {
            if (surplus > 0 ? !message.IsSystemMessage : dropsOld && IsTooOld(message)) surplus--;
            else kept.Add(message);
        }
        return [.. kept];

        bool IsTooOld(UserChatMessageData message) =>
            days != 0 && ChatStaticFunction.TimeOf(message.send_time) is { Ticks: > 0 } sent && (now - sent).Days > days;
    }

    private static bool Is(Entry entry, int roomId, ChatRoomType roomType) =>
        entry.chatRoomId == roomId && entry.chatRoomType == (int)roomType;

    private static string NameOf(int roomId, ChatRoomType roomType) => $"/chat_message_{(int)roomType}_{roomId}.bytes";

    /// <summary>Empty without a file, and none when the file is damaged.</summary>
    private static List<Entry>? ReadIndex() =>
        !Disk.Exists(IndexPath) ? [] : Whole(File.ReadSerialize<SerializableChatData>(IndexPath)?.chatRoomDatas)?.ToList();

    private static void WriteIndex(List<Entry> index) =>
        File.WriteSerialize(IndexPath, new SerializableChatData { chatRoomDatas = [.. index] });

    private static UserChatMessageData[]? ReadMessages(int roomId, ChatRoomType roomType) =>
        Whole(File.ReadSerialize<SerializableChatMessageData>(Folders.Current.Data + NameOf(roomId, roomType))?.messageList);

    private static T[]? Whole<T>(T[]? records) => records is null || Array.Exists(records, record => record is null) ? null : records;
}
