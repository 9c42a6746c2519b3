/*
 * Setup pairs an icon id with a callback and shows its picture; a click hands that id back.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A group's sign that can be chosen.</summary>
public sealed partial class ChatIconButton : ComponentBase
{
    private Action<int>? onClickButtonAction;

    [Authored] private ChatIcon ChatIcon { get; set; } = null!;

    public int ChatIconId { get; private set; }

    public void Setup(int chatIconId, Action<int>? onClick)
    {
        (ChatIconId, onClickButtonAction) = (chatIconId, onClick);
        // An id without an icon clears the picture, but a click still reports it.
        ChatIcon.Setup(chatIconId);
    }

    [Callable] public void OnClickButton() => onClickButtonAction?.Invoke(ChatIconId);
}
