namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>What a page of the chat is shown with.</summary>
public class ChatDisplayObjectParameterBase
{
    /// <summary>Going back leads to the page again, once another has replaced it.</summary>
    public bool isPushHistory { get; set; } = true;
}
