/*
 * Shows one chat line; Setup overwrites icon, name and text, so a row can be reused for another
 * line.
 */
using ONYR.UI.Scenes.Myroom.Unit;

namespace ONYR.UI.Scenes.Matching;

/// <summary>One line of the room's chat with its speaker.</summary>
public sealed class RoomChatLine : ComponentBase
{
    private const int IconSize = 72, IconDepth = 2;

    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label TextLabel { get; set; } = null!;

    public void Setup(UserChatMessageData line)
    {
        // An unknown unit id yields the default instead of throwing. A stamp shows a fixed word in
        // place of text.
        UnitIcon.Setup(MasterData.Unit.GetValueOrDefault(line.unit_id), IconSize, IconDepth);
        (NameLabel.Text, TextLabel.Text) = (line.name, line.IsStamp ? "（スタンプ）" : line.chat_message_text);
    }
}
