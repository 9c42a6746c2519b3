namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Makes the chat's button bounce and puts a mark on it, when there is something new.</summary>
public sealed class ChatAnnounce : ComponentBase
{
    [Authored] private TweenScale TweenScale { get; set; } = null!;
    [Authored] private SceneObject Exclamation { get; set; } = null!;
    [Authored] private float ExclamationWait { get; set; }

    public void PlayAnnounce()
    {
        TweenScale.PlayAnew();
        Invoke(ShowExclamation, ExclamationWait);
    }

    public void ExclamationHide()
    {
        CancelInvoke(ShowExclamation);
        Exclamation.SetActive(false);
    }

    private void ShowExclamation() => Exclamation.SetActive(true);
}
