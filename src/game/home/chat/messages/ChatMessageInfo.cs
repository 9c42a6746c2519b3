namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A message and its place in the list, counted upwards from the bottom of the newest one.</summary>
public sealed class ChatMessageInfo(UserChatMessageData data)
{
    public float widgetHeight, widgetTop, widgetBottom;
    public readonly UserChatMessageData message = data;
    /// <summary>0 for the newest.</summary>
    public int sortIndex;
    /// <summary>A cell shows it now.</summary>
    public bool isDisplay;
    /// <summary>It is a call for help that has ended.</summary>
    public bool isRecrutmentEnd;
}
