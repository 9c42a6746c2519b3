namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Slides the allies' boards out of the way and back.</summary>
public sealed class MemberBoardSlideController : ComponentBase
{
    private readonly Subscriptions events = new();
    private bool isSliding, isDisplayMemberBoard;

    /// <summary>Forward takes the boards out.</summary>
    [Authored] private TweenPosition MemberBoardTweenPosition { get; set; } = null!;

    /// <summary>Forward takes out what shows in their place.</summary>
    [Authored] private TweenPosition NoneMemberBoardTweenPosition { get; set; } = null!;

    public void Setup()
    {
        StartSlideMemberBoard(isDisplayMemberBoard = true);
        BattleUIObjectPlacementManager.Listen(events, OnChangePacemetType);
    }

    protected override void Destroyed() => events.Clear();

    public void StartSlideMemberBoard(bool isDisplay)
    {
        MemberBoardTweenPosition.PlayAnew(isForward: !isDisplay);
        NoneMemberBoardTweenPosition.PlayAnew(isForward: isDisplay);
    }

    /// <summary>Boards that stood elsewhere for the other hand would take their places anew. At present both hands have the same.</summary>
    private void OnChangePacemetType(BattleUIPlacementType type) => StartSlideMemberBoard(isDisplayMemberBoard);

    [Callable] public void OnClickMemberBoardOpenButton() => Slide(true);

    [Callable] public void OnClickMemberBoardCloseButton() => Slide(false);

    [Callable] public void OnFinishedSlideAnimation() => isSliding = false;

    private void Slide(bool isDisplay)
    {
        Hud.CloseOpenPanels();
        if (isSliding) return;
        isSliding = true;
        StartSlideMemberBoard(isDisplayMemberBoard = isDisplay);
    }
}
