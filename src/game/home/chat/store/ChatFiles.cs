using Plovak.Brova.Client.Util.IO;

namespace ONYR.Data.DataCache;

/// <summary>The index of the rooms that are kept on the device.</summary>
public sealed class SerializableChatData : ISerializableData
{
    public sealed class SerializableChatRoomData
    {
        public int chatRoomId;
        /// <summary>Below the data folder.</summary>
        public string messageDataPath = "";
        public int chatRoomType;
        public int latestMessageId;
    }

    public SerializableChatRoomData[]? chatRoomDatas;
}

/// <summary>The messages of one room, the oldest first.</summary>
public sealed class SerializableChatMessageData : ISerializableData { public UserChatMessageData[]? messageList; }

/// <summary>The stamps that were sent last, the latest first.</summary>
public sealed class SerializableStampHistoryData : ISerializableData { public int[]? stampIds; }
