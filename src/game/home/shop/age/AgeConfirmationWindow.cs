/*
 * Turns the chosen birth date into an age and shows the spending cap for it, then registers the
 * date once the player agrees. The registration closes this window first, and therefore runs as a
 * static routine on CommonUI with all it needs passed in. Its outcome travels through
 * PurchaseStatus: the routine reads the state after the request, reports it in a dialog, and
 * writes phase and state again at the end. Success leads on to the products, failure closes all
 * windows.
 */
using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;
using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class AgeConfirmationWindowParameter : DisplayInputBirthWindowParamater
{
    /// <summary>Nobody sets or reads it.</summary>
    public SelectAgeButtonType selectAgeType { get; set; }
}

/// <summary>Shows the cap that follows from the birth date, registers the date, and opens the shop.</summary>
public sealed class AgeConfirmationWindow : CoinShopWindowBase
{
    private AgeConfirmationWindowParameter windowParam = new();

    [Authored] private Label RegisterTextLabel { get; set; } = null!;
    [Authored] private Label CreditLimitTextLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = (AgeConfirmationWindowParameter)parameter!;
        RegisterTextLabel.Text = string.Format(REGISTER_INPUT_AGE_TEXT, windowParam.birthYear, windowParam.birthMonth);
        // The birth month itself still counts as not reached: for May 2010, seen in May 2024, the
        // age is 2024 - 2010 - 1 = 13, and from June on it is 14.
        var age = AgeBands.AgeOf(windowParam.birthYear, windowParam.birthMonth, ServerDateTime.Now);
        if (age >= ADULT_AGE) CreditLimitTextLabel.Text = AGE_RANGE_TEXT_MAX;
        // Below 0 is who was born this month or will be: "from 0 years on" would leave them out.
        else if (AgeBands.BandOf(age) is { } band) CreditLimitTextLabel.Text = age < 0 ? AgeBands.LowestText(band)
            : AgeBands.MiddleText(band);
        return null;
    }

    [Callable]
    public void OnClickDecide()
    {
        // The parent is read now, while the window still stands, to serve the later dialogs as
        // their root.
        if (IsReady) CommonUI.Instance.StartRoutine(Register(windowParam, SceneObject.Parent));
    }

    /// <summary>It outlives the window.</summary>
    private static IEnumerator Register(AgeConfirmationWindowParameter birth, SceneObject? root)
    {
        using (CommonUI.BlockInput())
        {
            yield return NavigationHelper.GoBackWindowAsync();
            yield return PurchaseController.Instance.FinishAgeAuth(birth.birthYear, birth.birthMonth);
        }

        // Whatever state other than Failed the request leaves behind is taken as registered. Only
        // then is the date copied into the local player data.
        var isRegistered = PurchaseStatus.GetState() != PurchaseState.Failed;
        if (isRegistered) (UserData.Player.Status!.birthYear, UserData.Player.Status.birthMonth) = (birth.birthYear, birth.birthMonth);
        yield return isRegistered ? Dialogs.TellAsync(AGE_REGISTER_TEXT, parent: root)
            : Dialogs.TellAsync(PurchaseErrorConst.AGE_AUTH_ERROR_TEXT, parent: root, title: PurchaseErrorConst.ERROR_TITLE);

        PurchaseStatus.SetPhase(PurchasePhase.FinishAgeAuthentication);
        PurchaseStatus.SetState(isRegistered ? PurchaseState.Succeeded : PurchaseState.Failed);
        if (!isRegistered) NavigationHelper.AllWindowClose();
        else if (root.Exists())
            yield return Dialogs.OpenAsync<CoinShopTopWindow>(
                new CoinShopTopWindowParameter { OnPurchaseComplete = birth.onPurchaseComplete });
    }

    /// <summary>
    /// Going back restarts the birth entry. The callback goes along but the date does not, so the
    /// lists begin at their presets again.
    /// </summary>
    protected override void Close() =>
        ChangeTo<AgeAuthWindow>(new AgeAuthWindowParameter { onPurchaseComplete = windowParam.onPurchaseComplete });
}
