/*
 * Setup shows the balloon and books HideBalloon for later; hiding cancels the booked call first,
 * so a message that comes 2 seconds into a 3-second display gets its full 3 seconds.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>Shows for a moment that a member has said something.</summary>
public sealed class BigBattleRoomJoinUserChatBalloon : ComponentBase
{
    [Authored] private SceneObject Balloon { get; set; } = null!;
    [Authored] private float BalloonDisplaySeconds { get; set; } = 3;

    public void Setup()
    {
        if (!SceneObject.ActiveInHierarchy) return;
        HideBalloon();
        Balloon.SetActive(true);
        Invoke(HideBalloon, BalloonDisplaySeconds);
    }

    public void HideBalloon()
    {
        CancelInvoke(HideBalloon);
        Balloon.SetActive(false);
    }

    protected override void OnEnabled() => HideBalloon();
}
