/*
 * Shows the chat that RoomChat holds and sends the player's input through its client. While open,
 * the window is the chat's Reader, so new lines come to Show instead of lighting the button's
 * mark. A sent line appears only once the host has passed it back.
 */
namespace ONYR.UI.Scenes.Matching;

public sealed class RoomChatWindowParameter(RoomChat chat) : WindowParameter
{
    public RoomChat Chat => chat;
}

/// <summary>Shows what the members of a room have said, and takes the player's line.</summary>
public sealed class RoomChatWindow : RoomWindow
{
    private readonly List<RoomChatLine> rows = [];
    private RoomChat chat = null!;

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private RoomChatLine Line { get; set; } = null!;
    [Authored] private TextInput InputField { get; set; } = null!;
    [Authored] private SceneObject EmptyDisplay { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        chat = ((RoomChatWindowParameter)parameter!).Chat;
        chat.Reader = Show;
        InputField.CharacterLimit = OnyrConst.Chat?.message_value?.message_max ?? 0;
        // Setting Reader does not deliver the lines already held, so they are drawn here.
        Show(chat.Lines);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Clearing Reader also touches the button's mark, so it is skipped when the chat no longer
        // exists.
        if (chat.Exists()) chat.Reader = null;
        return null;
    }

    /// <summary>The newest line stands at the top, below the field.</summary>
    private void Show(UserChatMessageData[] lines)
    {
        while (rows.Count < lines.Length) rows.Add(Util.Instantiate(Line, Grid.SceneObject));
        // With three lines, row 0 takes lines[2] and row 2 takes lines[0].
        for (var i = 0; i < lines.Length; i++) rows[i].Setup(lines[^(i + 1)]);
        EmptyDisplay.SetActive(lines is []);
        Grid.LayOut();
        ScrollView.ResetPosition();
    }

    [Callable]
    public void OnClickSend()
    {
        // Input of blanks only is trimmed to nothing, which Say ignores; the field is emptied
        // either way.
        Say(InputField.Value.Trim());
        InputField.Value = "";
    }

    [Callable]
    public void Say(string text)
    {
        if (text.Length > 0) chat.Client.SendMessage(text);
    }
}
