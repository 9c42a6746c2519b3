namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The sign of a chat group.</summary>
public sealed class ChatIcon : ChatPicture
{
    /// <summary>An id that no icon has shows nothing.</summary>
    public void Setup(int chatIconId)
    {
        if (MasterData.ChatIcon.ContainsKey(chatIconId)) Show(ImageResourceSetting.Other.Chat.GetChatGroupIconName(chatIconId));
        else Release();
    }
}
