/*
 * Wraps the buttons beside the unit, so that their owner can show them, move them and mark them
 * without knowing which parts each one has. HomeButton looks up its badge and tween in ResetUI,
 * which must come first, and passes over whichever is missing. EverydayGiftButton adds a switch
 * that keeps it hidden for players without a box, whatever its owner asks of it.
 */
namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>One of the round buttons beside the unit.</summary>
public sealed class HomeButton : ComponentBase
{
    public HomeBadgeController? BadgeCtrl { get; private set; }
    public TweenPosition? Tween { get; private set; }
    public bool IsMoving => Tween is { IsActiveAndEnabled: true };

    /// <summary>
    /// Looks up only what is not there yet, so it can be called on each homecoming and again just
    /// to clear the mark once the news is read.
    /// </summary>
    public void ResetUI()
    {
        if (!BadgeCtrl.Exists()) BadgeCtrl = GetComponent<HomeBadgeController>();
        if (!Tween.Exists()) Tween = GetComponent<TweenPosition>();
        if (BadgeCtrl.Exists()) BadgeCtrl.HideBadge();
    }

    public void SetAttention()
    {
        if (BadgeCtrl.Exists()) BadgeCtrl.SetAttention();
    }

    public void SetBadgeNumber(int number)
    {
        if (BadgeCtrl.Exists()) BadgeCtrl.SetBadgeNumber(number);
    }

    public void SetActive(bool isActive) => IsActive = isActive;

    public void PlayForward()
    {
        SetActive(true);
        if (Tween.Exists()) Tween.PlayForward();
    }

    public void PlayReverse()
    {
        if (Tween.Exists()) Tween.PlayReverse();
    }
}

/// <summary>The mark on such a button.</summary>
public sealed class HomeBadgeController : Component
{
    private NumberBadgeUnit? badge;

    /// <summary>
    /// Searches inactive children too, since a badge that is switched off would not be found
    /// otherwise, and searches again if the one it kept is gone.
    /// </summary>
    private NumberBadgeUnit? Badge => badge.Exists() ? badge : badge = GetComponentInChildren<NumberBadgeUnit>(includeInactive: true);

    public void SetBadgeNumber(int number)
    {
        if (Badge.Exists()) Badge.Number = number;
    }

    public void SetAttention()
    {
        if (Badge.Exists()) Badge.AttentionOn();
    }

    public void HideBadge()
    {
        if (Badge.Exists()) Badge.Off();
    }
}

/// <summary>The button of the lucky boxes, there only for players who have one.</summary>
public sealed class EverydayGiftButton : ComponentBase
{
    private TweenPosition? tween;
    private bool isButtonEnable;

    /// <summary>
    /// False for a button that is not enabled, so leaving the screen does not wait for it.
    /// </summary>
    public bool WaitTweenAnimation => isButtonEnable && tween is { IsActiveAndEnabled: true };

    public void InitUI()
    {
        if (!tween.Exists()) tween = GetComponent<TweenPosition>();
    }

    public void SetButtonEnable(bool isEnable) => isButtonEnable = isEnable;
    /// <summary>
    /// Showing needs both flags: SetActive(true) after SetButtonEnable(false) leaves it hidden.
    /// SetButtonEnable alone changes nothing on the screen, so it is called before this.
    /// </summary>
    public void SetActive(bool isActive) => IsActive = isActive && isButtonEnable;

    public void PlayForward()
    {
        if (!isButtonEnable) return;
        SetActive(true);
        // Relies on InitUI having found the tween; unlike HomeButton, there is no check here.
        tween!.PlayForward();
    }

    public void PlayReverse()
    {
        if (isButtonEnable) tween!.PlayReverse();
    }
}
