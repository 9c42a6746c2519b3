/*
 * Plays the first entrance of the banners and of the buttons beside the unit. Setup hides the
 * parts before the screen is uncovered, and PlayFirstProduction later gives each tween its wait as
 * a delay and starts it.
 */
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>The banners come into place.</summary>
public sealed class HomeBannerFirstProduction : FirstProductionBase
{
    [Authored] private Tween[] TweenList { get; set; } = [];
    [Authored] private SceneObject BannerRoot { get; set; } = null!;

    public override void Setup() => BannerRoot.SetActive(false);

    protected override void PlayFirstProduction(float wait)
    {
        BannerRoot.SetActive(true);
        foreach (var tween in TweenList)
        {
            tween.Delay = wait;
            PlayTween(tween, isForward: true);
        }
    }
}

/// <summary>The buttons beside the unit come into place.</summary>
public sealed class HomeTopFirstProduction : FirstProductionBase
{
    [Authored] private TweenPosition[] ButtonTweenPositionList { get; set; } = [];

    /// <summary>Shown when the buttons begin to move.</summary>
    [Authored] private SceneObject[] EnableObjectList { get; set; } = [];
    [Authored] private EverydayGiftButton EverydayGiftButton { get; set; } = null!;

    public override void Setup() => Show(false);

    protected override void PlayFirstProduction(float wait)
    {
        foreach (var tween in ButtonTweenPositionList)
        {
            // The tweens and ShowAfter get the same wait, so the objects hidden by Setup appear
            // just as the buttons start to move.
            tween.Delay = wait;
            tween.Finished.Set(OnFinished);
            PlayTween(tween, isForward: true);
        }
        StartRoutine(ShowAfter(wait));
    }

    private IEnumerator ShowAfter(float wait)
    {
        yield return Wait.Seconds(wait);
        Show(true);
    }

    private void Show(bool isShown)
    {
        foreach (var shown in EnableObjectList) shown.SetActive(isShown);
        // Showing it here still leaves it hidden for a player without a box, because its SetActive
        // also asks whether the button is enabled.
        EverydayGiftButton.SetActive(isShown);
    }
}
