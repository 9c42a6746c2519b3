namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>What is seen of a closed chat: its button with the mark for news, and the operator's line.</summary>
public abstract class ChatStrip : ComponentBase
{
    private const float SettleSeconds = 1;

    private Routine? moving;
    private Vector3? usualPlace;
    private bool isWanted, announceStandBy;

    [Authored] private TweenPosition ChatControllerTween { get; set; } = null!;
    [Authored] private ChatTicker? Ticker { get; set; }
    [Authored] private ChatAnnounce ChatAnnounce { get; set; } = null!;

    /// <summary>False as soon as it begins to leave.</summary>
    public override bool IsActive
    {
        get => isWanted;
        set => SetActive(value, isAnimation: false);
    }

    /// <summary>Without an animation it also cuts short one that is under way.</summary>
    public void SetActive(bool isActive, bool isAnimation)
    {
        if (isActive == isWanted && (isAnimation || !ChatControllerTween.Enabled)) return;
        isWanted = isActive;
        StopRoutine(moving);
        if (isActive) SceneObject.SetActive(true);
        if (Ticker.Exists()) Ticker.Run(isActive);
        ChatControllerTween.Play(isActive);
        if (!isAnimation || !SceneObject.ActiveInHierarchy) ChatControllerTween.Finish();
        if (!isActive && !ChatControllerTween.Enabled) SceneObject.SetActive(false);
        else if (SceneObject.ActiveInHierarchy) moving = StartRoutine(isActive ? Settle() : Leave());
    }

    /// <summary>For a screen that has room for the button elsewhere, and none for the operator's line. No place puts both back.</summary>
    public void PlaceButton(Vector3? place)
    {
        usualPlace ??= ChatAnnounce.Transform.LocalPosition;
        ChatAnnounce.Transform.LocalPosition = place ?? usualPlace.Value;
        if (Ticker.Exists()) Ticker.SetRoom(place is null);
    }

    public void SetTopMessageString(IEnumerable<string>? messages)
    {
        if (Ticker.Exists()) Ticker.SetMessages([.. messages ?? []]);
    }

    public void ClearTopMessageString() => SetTopMessageString(null);

    /// <summary>A hidden strip announces the news when it has come back.</summary>
    public void SetAttention()
    {
        announceStandBy = !isWanted || !SceneObject.ActiveInHierarchy;
        if (!announceStandBy) ChatAnnounce.PlayAnnounce();
    }

    public void HideBadge()
    {
        announceStandBy = false;
        ChatAnnounce.ExclamationHide();
    }

    private IEnumerator Settle()
    {
        while (ChatControllerTween.IsActiveAndEnabled) yield return null;
        yield return Wait.Seconds(SettleSeconds);
        if (announceStandBy) SetAttention();
    }

    private IEnumerator Leave()
    {
        while (ChatControllerTween.IsActiveAndEnabled) yield return null;
        SceneObject.SetActive(false);
    }
}
