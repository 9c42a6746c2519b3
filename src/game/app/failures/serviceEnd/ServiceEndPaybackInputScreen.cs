/*
 * Collects the mail address and message for a payback request and lets only checked input through
 * to the confirmation screen. Each field is cleaned and checked when it is submitted, and both
 * again on the next button, because the confirmation takes its values straight from the fields.
 * The player id and coin amount aren't typed: they come in with the parameter and are handed on
 * unchanged.
 */
using System.Text.RegularExpressions;

namespace ONYR.UI.Common.ServiceEnd;

public sealed class ServiceEndPaybackInputScreenParameter : ScreenParameterBase
{
    public int playerId;
    public int paymentCoinAmount;

    /// <summary>Otherwise the texts of the last time stay.</summary>
    public bool isClearInput;
}

/// <summary>Where players leave their address, to get back what they paid.</summary>
public sealed partial class ServiceEndPaybackInputScreen : ScreenBase
{
    /// <summary>
    /// The classes list capitals only, so lower case passes just through IgnoreCase on
    /// MailAddress(). The last part must have 2 to 4 letters: ".info" passes, ".museum" doesn't.
    /// Unlike $, \z also refuses a line break at the end.
    /// </summary>
    public const string MAIL_ADDRESS_REGEX_PATTERN = @"^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,4}\z";
    public const int CONTENT_MAX_LENGTH = 800;

    // Shown beside what is wrong
    [Authored] public SceneObject InputRequirementObject { get; set; } = null!;
    [Authored] public SceneObject InputInValidObject { get; set; } = null!;
    [Authored] public SceneObject CharCountOverObject { get; set; } = null!;

    [Authored] public Label PlayerIdLabel { get; set; } = null!;
    [Authored] public Label PaymentCoinAmountLabel { get; set; } = null!;
    [Authored] public TextInput MailAddressInput { get; set; } = null!;
    [Authored] public TextInput ContentInput { get; set; } = null!;

    public ServiceEndPaybackInputScreenParameter? Parameter { get; private set; }

    public static bool IsValidMailAddress(string text) => MailAddress().IsMatch(text);
    /// <summary>
    /// Counts UTF-16 units: 800 pass, 801 don't. An empty message is valid, whereas an empty
    /// address never matches the pattern.
    /// </summary>
    public static bool IsValidContent(string text) => text.Length <= CONTENT_MAX_LENGTH;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        Parameter = parameter as ServiceEndPaybackInputScreenParameter;
        // With no fitting parameter the labels and inputs stay as they are, but Parameter is now
        // null, so OnClickNextButton would hand on 0 for id and amount.
        if (Parameter is null) return null;
        (PlayerIdLabel.Text, PaymentCoinAmountLabel.Text) = ($"{Parameter.playerId}", $"{Parameter.paymentCoinAmount}");
        // The way back from the confirmation leaves isClearInput false and stops here, keeping
        // texts and marks; the service end window sets it to true.
        if (!Parameter.isClearInput) return null;
        MailAddressInput.SetSilently("");
        ContentInput.SetSilently("");
        foreach (var mark in new[] { InputRequirementObject, InputInValidObject, CharCountOverObject }) mark.SetActive(false);
        return null;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        OnClickBackButton();
        return false;
    }

    [Callable] public void OnClickBackButton() => NavigationHelper.GoBackScreen();
    [Callable] public void OnSubmitMailAddressInput() => CheckMailAddress();
    [Callable] public void OnSubmitContentInput() => CheckContent();

    [Callable]
    public void OnClickNextButton()
    {
        // Both are checked, so that all marks show at once.
        if (!CheckMailAddress() | !CheckContent()) return;
        // The checks above have written the cleaned texts back into the inputs, so the player
        // confirms exactly what was checked.
        NavigationHelper.GoToScreen<ServiceEndPaybackConfirmationScreen>(new ServiceEndPaybackConfirmationScreenParameter
        {
            PlayerId = Parameter?.playerId ?? 0,
            PaymentCoinAmount = Parameter?.paymentCoinAmount ?? 0,
            MailAddress = MailAddressInput.Value,
            Content = ContentInput.Value,
            isEnableLoading = false,
        });
    }

    private bool CheckMailAddress()
    {
        MailAddressInput.SetSilently(CleanUp(MailAddressInput.Value));
        var (text, isValid) = (MailAddressInput.Value, IsValidMailAddress(MailAddressInput.Value));
        // At most one of these two marks shows: the first for an empty address, the second for one
        // that is filled in but doesn't match, neither for a valid one.
        InputRequirementObject.SetActive(text.Length == 0);
        InputInValidObject.SetActive(text.Length > 0 && !isValid);
        return isValid;
    }

    private bool CheckContent()
    {
        // Cleaning comes before counting, so removed characters don't use up the limit: 795
        // letters and 5 pictograms are 805 units, but 795 are left and pass.
        ContentInput.SetSilently(CleanUp(ContentInput.Value));
        var isValid = IsValidContent(ContentInput.Value);
        CharCountOverObject.SetActive(!isValid);
        return isValid;
    }

    /// <summary>Removes what the form can't carry: what takes two UTF-16 units, as pictograms do, and marks that labels act on.</summary>
    private static string CleanUp(string text) => Unwanted().Replace(text, "");

    [GeneratedRegex(MAIL_ADDRESS_REGEX_PATTERN, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex MailAddress();
    /// <summary>
    /// \p{Cs} matches each half of a surrogate pair, so both go. In brackets only "-", exactly 6 or
    /// 8 hex digits, "url=…" and "/url" match: "[FF0000]Hi[-]" becomes "Hi", while "[abc]" stays.
    /// </summary>
    [GeneratedRegex(@"\p{Cs}|\[(-|[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8}|url=[^\]]*|/url)\]")] private static partial Regex Unwanted();
}
