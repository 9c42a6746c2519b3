namespace ONYR.UI.Scenes.Myroom;

/// <summary>The home's way into the chat: its button, and the line with the operator's messages.</summary>
public sealed class ChatNewWindowController : ComponentBase
{
    private readonly List<string> topMessages = [];

    [Authored] private TweenPosition TweenPosition { get; set; } = null!;
    [Authored] private SceneObject AttentionMark { get; set; } = null!;
    [Authored] private SceneObject TopLine { get; set; } = null!;
    [Authored] private Marquee TopMessage { get; set; } = null!;

    public void SetAttention() => AttentionMark.SetActive(true);

    public void ClearTopMessageString()
    {
        topMessages.Clear();
        TopLine.SetActive(false);
    }

    public void SetTopMessageString(IEnumerable<string>? messages)
    {
        topMessages.AddRange(messages ?? []);
        TopLine.SetActive(topMessages.Count > 0);
        if (topMessages.Count > 0) TopMessage.Text = string.Join("　　", topMessages);
    }

    public void SetActive(bool isActive, bool isAnimated)
    {
        if (isActive == IsActive && !TweenPosition.Enabled) return;
        if (isActive) IsActive = true;
        if (!SceneObject.ActiveInHierarchy || !isAnimated)
        {
            TweenPosition.Enabled = false;
            TweenPosition.Sample(isActive ? 1 : 0);
            IsActive = isActive;
            return;
        }
        TweenPosition.Finished.Set(() => IsActive = TweenPosition.IsForward);
        TweenPosition.Factor = isActive ? 0 : 1;
        TweenPosition.Play(isActive);
    }

    [Callable]
    public void OnClickOpen() => ClosedMenu.Tell();
}
