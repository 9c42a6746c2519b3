/*
 * Stands between the birth entry and the cap display, so that the player can check the date before
 * going on. Its parameter carries date and callback, and is also the base of the next window's
 * parameter. Deciding copies the values into that one; closing returns to the entry with the
 * callback alone.
 */
namespace ONYR.UI.Scenes.Myroom.Shop;

public class DisplayInputBirthWindowParamater : CoinShopWindowParameterBase
{
    /// <summary>
    /// Both are the numbers shown to the player, with months counted from 1.
    /// </summary>
    public int birthYear { get; set; }
    public int birthMonth { get; set; }

    /// <summary>Handed on from window to window. Who calls it is <see cref="PurchaseController"/>, after each purchase.</summary>
    public Action<bool>? onPurchaseComplete { get; set; }
}

/// <summary>Shows the chosen birth date once more.</summary>
public sealed class DisplayInputtedBirthWindow : CoinShopWindowBase
{
    private DisplayInputBirthWindowParamater? windowParam;

    [Authored] private Label InputedBirth { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = parameter as DisplayInputBirthWindowParamater;
        // Without a usable parameter there is no date to show, so the window closes itself, but
        // only after running transitions have ended.
        if (windowParam is null)
            StartRoutine(new Task(NavigationHelper.WaitAllTransition()).OnComplete(_ => NavigationHelper.CloseWindow(this)));
        else InputedBirth.Text = string.Format(CoinShopConst.BIRTH_DATE_TEXT, windowParam.birthYear, windowParam.birthMonth);
        return null;
    }

    [Callable]
    public void OnClickDecide()
    {
        if (IsReady)
            ChangeTo<AgeConfirmationWindow>(new AgeConfirmationWindowParameter
            {
                birthYear = windowParam!.birthYear,
                birthMonth = windowParam.birthMonth,
                onPurchaseComplete = windowParam.onPurchaseComplete,
            });
    }

    /// <summary>
    /// The parameter may be missing here, in which case the entry window gets no callback.
    /// </summary>
    protected override void Close() =>
        ChangeTo<AgeAuthWindow>(new AgeAuthWindowParameter { onPurchaseComplete = windowParam?.onPurchaseComplete });
}
