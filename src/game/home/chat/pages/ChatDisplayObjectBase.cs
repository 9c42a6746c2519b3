namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A page of the chat. It is made from the template that is named like its class.</summary>
public abstract class ChatDisplayObjectBase : ComponentBase
{
    public enum ObjectState { ACTIVE = 0, INACTIVE = 1 }

    public ObjectState State { get; set; } = ObjectState.INACTIVE;

    /// <summary>What the page was shown with last. Setting null changes nothing.</summary>
    [AllowNull]
    public ChatDisplayObjectParameterBase GoBackParameter
    {
        get => field ??= new();
        set => field = value ?? field;
    }

    protected static ChatTopHeaderController Header => ChatTopHeaderController.Instance;

    /// <summary>Runs before the page is shown, while the one before it is still there.</summary>
    public virtual Task InitializeAsync(ChatDisplayObjectParameterBase? parameter) => Task.Empty();

    /// <summary>Runs when the page has been hidden. The parameter comes from whoever hid it.</summary>
    public virtual Task OnInactiveAsync(ChatDisplayObjectParameterBase? parameter) => Task.Empty();
}
