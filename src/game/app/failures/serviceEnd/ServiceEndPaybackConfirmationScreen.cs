/*
 * Shows the address and message from the input screen once more, as labels, and posts them when
 * the player confirms. OnScreenActive keeps the parameter in form, and both the way back and Send
 * read from form, not from the labels. Only a call that succeeded leads on to the result screen;
 * otherwise the player stays here and can send again or go back.
 */
namespace ONYR.UI.Common.ServiceEnd;

public sealed class ServiceEndPaybackConfirmationScreenParameter : ScreenParameterBase
{
    public int PlayerId { get; set; }
    public int PaymentCoinAmount { get; set; }
    public string MailAddress { get; set; } = "";
    public string Content { get; set; } = "";
}

/// <summary>Shows once more what the player has written, before it goes out.</summary>
public sealed class ServiceEndPaybackConfirmationScreen : ScreenBase
{
    private ServiceEndPaybackConfirmationScreenParameter form = new();

    [Authored] public Label PlayerIdLabel { get; set; } = null!;
    [Authored] public Label PaymentCoinAmountLabel { get; set; } = null!;
    [Authored] public Label MailAddressLabel { get; set; } = null!;
    [Authored] public Label ContentLabel { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // A missing parameter, or one of another type, keeps the form already held, so the labels
        // and the request go on showing the same data.
        form = parameter as ServiceEndPaybackConfirmationScreenParameter ?? form;
        (PlayerIdLabel.Text, PaymentCoinAmountLabel.Text) = ($"{form.PlayerId}", $"{form.PaymentCoinAmount}");
        (MailAddressLabel.Text, ContentLabel.Text) = (form.MailAddress, form.Content);
        return null;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        OnClickBackButton();
        return false;
    }

    /// <summary>What was typed is still there.</summary>
    [Callable]
    public void OnClickBackButton() => NavigationHelper.GoBackScreen(
        new ServiceEndPaybackInputScreenParameter
        {
            playerId = form.PlayerId,
            paymentCoinAmount = form.PaymentCoinAmount,
            isEnableLoading = false,
        });

    [Callable] public void OnClickSendButton() => CommonUI.Instance.StartRoutine(Send());

    private IEnumerator Send()
    {
        using var block = CommonUI.BlockInput();
        // Only the address and the text are put into the request; the player id and coin amount
        // are just for display here.
        var call = ServiceEndApiClient.ExecuteSendPaybackForm(new() { mail_address = form.MailAddress, content = form.Content });
        yield return call;
        if (call.Succeeded) NavigationHelper.GoToScreen<ServiceEndPaybackResultScreen>(new ScreenParameterBase { isEnableLoading = false });
    }
}
