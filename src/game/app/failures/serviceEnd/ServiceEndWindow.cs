/*
 * Shows the service end notice and is the way into the payback form. When it becomes active it
 * asks the server for the dates and the player's payback data, and Show keeps the answer and fills
 * the labels. The payback button depends on that answer, because the form needs the player id and
 * coin amount from it.
 */
namespace ONYR.UI.Common.ServiceEnd;

/// <summary>Tells when the service ended, and until when players can ask for their money.</summary>
public sealed class ServiceEndWindow : WindowBase
{
    public const string SERVICE_END_DATE_SUFFIX = "[000000]をもちまして";

    /// <summary>
    /// The "ddd" is a placeholder that FormatDateString fills in before formatting; given to
    /// ToString as it is, it would yield the day name of the current culture.
    /// </summary>
    public const string DATE_FORMAT = "yyyy年M月d日(ddd) H時mm分";

    /// <summary>The program carries no cultures.</summary>
    private const string DaysOfWeek = "日月火水木金土";

    /// <summary>
    /// Null until an answer arrives. While it is null, each activation asks again; afterwards the
    /// stored answer is reused.
    /// </summary>
    private GetServiceEndDataResponseData? responseData;

    [Authored] public Label ServiceEndDateLabel { get; set; } = null!;
    [Authored] public Label PaybackEndDateLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Without an answer the notice still stands, and its own texts with it.
        if (responseData is null) StartRoutine(ServiceEndApiClient.GetServiceEndData(Show));
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey() => false;

    private void Show(GetServiceEndDataResponseData data)
    {
        responseData = data;
        // Each date stands alone: one that can't be parsed leaves its label's own text in place
        // and doesn't hinder the other.
        if (FormatDateString(data.service_end_date) is { } end) ServiceEndDateLabel.Text = end + SERVICE_END_DATE_SUFFIX;
        if (FormatDateString(data.payback_end_date) is { } payback) PaybackEndDateLabel.Text = payback;
    }

    /// <summary>"2018年6月29日(金) 15時00分"; none for what is no date.</summary>
    public static string? FormatDateString(string? dateStr)
    {
        // DayOfWeek counts from Sunday as 0, the order of DaysOfWeek, so Friday is 5 and gives 金.
        // Changing the order of that string would show wrong days.
        if (DateTimeHelper.TryParse(dateStr) is { } date)
            return date.ToString(DATE_FORMAT.Replace("ddd", $"{DaysOfWeek[(int)date.DayOfWeek]}"));
        Debug.LogWarning("date response could not parsed. dateStr: " + dateStr);
        return null;
    }

    [Callable]
    public void OnClickPayBackButton()
    {
        if (responseData is not { } data)
        {
            Debug.LogWarning("response data is missing.");
            return;
        }
        var form = new ServiceEndPaybackInputScreenParameter
        {
            playerId = data.user_id,
            paymentCoinAmount = data.payment_coin_amount,
            isClearInput = true,
            isEnableLoading = false,
            isEnableTips = false,
        };
        // The screen change and the closing of this window run side by side, started on CommonUI
        // and not on the window that is going away.
        CommonUI.Instance.StartRoutine(
            Task.WhenAllTask([NavigationHelper.GoToScreenAsync<ServiceEndPaybackInputScreen>(form), NavigationHelper.GoBackWindowAsync()]));
    }

    [Callable] public void OnClickAppQuitButton() => CommonManager.Instance.ApplicationQuit();
}
