using ONYR.UI.Scenes.Myroom.Review.Const;

namespace ONYR.UI.Scenes.Myroom.Review;

public sealed class ReviewGroupSelectWindowParameter : WindowParameterBase
{
    /// <summary>Nobody calls it at present.</summary>
    public Action<ReviewWindowState>? ChangeState { get; set; }
    public int reviewTrigger { get; set; } = (int)ReviewTrigger.NONE;

    /// <summary>Called once the player has answered, so that the opener stops asking.</summary>
    public Action? OnDropReviewFlg { get; set; }
}

/// <summary>Asks the player to rate the game in the store, and thanks those who come back from there.</summary>
public sealed class ReviewWindow : WindowBase
{
    private ReviewGroupSelectWindowParameter windowParam = new();

    /// <summary>The player has left to write a review, and the game has lost the focus since.</summary>
    private bool isReview, isBackGround;

    [Authored] private SceneObject SendReviewObject { get; set; } = null!;
    [Authored] private SceneObject ReviewEndObject { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = parameter as ReviewGroupSelectWindowParameter ?? new();
        Show(isThanks: false);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Closing after a review doesn't take the answer back.</summary>
    [Callable]
    public void OnClickCloseButton()
    {
        if (isReview) NavigationHelper.CloseWindow(this);
        else StartRoutine(Answer(ReviewStatus.NO));
    }

    [Callable] public void OnClickReviewButton() => StartRoutine(Answer(ReviewStatus.YES));
    [Callable] public void OnClickThanksButton() => NavigationHelper.CloseWindow(this);

    /// <summary>The key declines. Else the opener would ask again at once, and the key could never leave it.</summary>
    protected override bool OnBackKey()
    {
        if (isReview || ReviewEndObject.ActiveSelf) return true;
        if (State == NavigationState.ACTIVE) OnClickCloseButton();
        return false;
    }

    private IEnumerator Answer(ReviewStatus status)
    {
        using var block = CommonUI.BlockInput();
        yield return ReviewApiClient.SendReviewResult(
            new() { review_status = (int)status, review_trigger_type = windowParam.reviewTrigger });
        isReview = status == ReviewStatus.YES;
        if (isReview) Machine.Current.Open(ReviewConst.ANDROID_REVIEW_URL);
        windowParam.OnDropReviewFlg?.Invoke();
        if (!isReview) NavigationHelper.CloseWindow(this, windowParam);
    }

    protected override void Paused(bool paused) => isBackGround |= paused;

    /// <summary>On a desktop the game runs on behind the browser, and only loses the focus.</summary>
    protected override void Focused(bool focused)
    {
        if (!focused) isBackGround = isReview;
        else if (isReview && isBackGround) Show(isThanks: true);
    }

    private void Show(bool isThanks)
    {
        SendReviewObject.SetActive(!isThanks);
        ReviewEndObject.SetActive(isThanks);
        isReview = isBackGround = false;
    }
}
