namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The limits that the server has told.</summary>
internal static class ChatLimits
{
    public static OnyrConst.ChatData.ChatStatus Status => OnyrConst.Chat.chat_status!;

    public static OnyrConst.ChatData.MessageValue Message => OnyrConst.Chat.message_value!;
}
