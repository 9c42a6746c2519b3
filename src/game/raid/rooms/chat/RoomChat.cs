namespace ONYR.UI.Scenes.Matching;

/// <summary>The waiting room's chat button. It holds the room's lines, and marks those that have not been read.</summary>
public sealed class RoomChat : ComponentBase
{
    [Authored] private SceneObject AttentionMark { get; set; } = null!;

    public ChatRealtimeClient Client { get; private set; } = null!;
    public UserChatMessageData[] Lines { get; private set; } = [];

    /// <summary>The window that shows the lines, while one does.</summary>
    public Action<UserChatMessageData[]>? Reader
    {
        get;
        set
        {
            field = value;
            AttentionMark.SetActive(false);
        }
    }

    public IEnumerator Setup(Action<int> onSpoken)
    {
        Client = new((_, lines) => Show(lines), (_, lines) => Show(lines)) { OnReceiveChatMessage = onSpoken };
        yield return Client.GetChatBlockUserListTask();
        Client.GetFirstMessageList((_, lines) => Show(lines));
    }

    private void Show(UserChatMessageData[] lines)
    {
        Lines = lines;
        if (Reader is { } reader) reader(lines);
        else AttentionMark.SetActive(lines.Length > 0);
    }
}
