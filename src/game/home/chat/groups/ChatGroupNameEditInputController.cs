/*
 * Wraps the text field for a group's name and shows a default label while the field is empty.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The field for a group's name. What stands in it counts, also without Enter.</summary>
public sealed class ChatGroupNameEditInputController : ComponentBase
{
    [Authored] private TextInput GroupNameInput { get; set; } = null!;
    [Authored] private SceneObject DefaultLabel { get; set; } = null!;

    public string Value
    {
        get => GroupNameInput.Value;
        set
        {
            // The limit is set with each new value, and before it, so that the limit from
            // ChatLimits is already in force when the text arrives.
            GroupNameInput.CharacterLimit = ChatLimits.Message.name_max;
            GroupNameInput.SetSilently(value);
        }
    }

    public void SetDefaultTextState() => DefaultLabel.SetActive(Value.Length == 0);

    [Callable]
    public void OnSubmit()
    {
        GroupNameInput.Deselect();
        SetDefaultTextState();
    }
}
