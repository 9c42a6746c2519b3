namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Makes the chat's button bounce and puts a mark on it, when there is something new.</summary>
public sealed class ChatAnnounce : ComponentBase
{
    private bool isDue;

    [Authored] private TweenScale TweenScale { get; set; } = null!;
    [Authored] private SceneObject Exclamation { get; set; } = null!;
    [Authored] private float ExclamationWait { get; set; }

    public void PlayAnnounce()
    {
        isDue = true;
        TweenScale.PlayAnew();
        Invoke(ShowExclamation, ExclamationWait);
    }

    public void ExclamationHide()
    {
        isDue = false;
        CancelInvoke(ShowExclamation);
        Exclamation.SetActive(false);
    }

    /// <summary>Whoever leaves while it bounces finds the mark on coming back.</summary>
    protected override void OnDisabled()
    {
        if (isDue) ShowExclamation();
    }

    private void ShowExclamation() => Exclamation.SetActive(true);
}
