/*
 * Serves both the screen for a first transfer password and the one for changing it. Setup must run
 * when the screen opens, as it stores how the screen was reached and empties the fields. The
 * button calls Execute of the base class, which runs TryAsync: the entries are checked on the
 * device, then sent, and a refusal from either side is told in the dialog. A success opens
 * PasswordSettingResultWindow instead.
 */
using ONYR.Data.WebAPI.Transmigration;
using Code = ONYR.Data.WebAPI.Transmigration.SetPasswordApiResultCode;

namespace ONYR.UI.DataBackup;

/// <summary>Checks a new transfer password and tells the server.</summary>
public sealed class PasswordSettingScreenController : DataBackupControllerBase
{
    /// <summary>
    /// The first flag decides whether an old password is required. The other two are only handed on
    /// to the result window, which needs them for the way back.
    /// </summary>
    private bool isPasswordSetted, isFromTitle, isUseBackground;

    /// <summary>Asked for when a password is changed.</summary>
    [Authored] public TextInput? OldPasswordInput { get; set; }
    [Authored] public TextInput PasswordInput { get; set; } = null!;
    [Authored] public TextInput ConfirmPasswordInput { get; set; } = null!;
    [Authored] public Label? PlayerIdLabel { get; set; }

    public void Setup(DataBackupTopScreenParameter parameter)
    {
        (isFromTitle, isPasswordSetted, isUseBackground) = (parameter.IsFromTitle, parameter.IsPasswordSetted, parameter.isUseBackground);
        // The old password's field and the id label are optional, so each is tested before use.
        if (OldPasswordInput.Exists()) OldPasswordInput.Value = "";
        PasswordInput.Value = ConfirmPasswordInput.Value = "";
        if (parameter.TransmigrationID is { } id && PlayerIdLabel.Exists()) PlayerIdLabel.Text = id;
    }

    public void UpdateOldPassword(string text) => Update(OldPasswordInput!, text, "oldPassword");

    public void UpdatePassword(string text) => Update(PasswordInput, text, "password");

    public void UpdateConfirmPassword(string text) => Update(ConfirmPasswordInput, text, "confirmPassword");

    [Callable] public void OnUpdateOldInputField() => UpdateOldPassword(OldPasswordInput!.Value);

    [Callable] public void OnUpdateInputField() => UpdatePassword(PasswordInput.Value);

    [Callable] public void OnUpdateConfInputField() => UpdateConfirmPassword(ConfirmPasswordInput.Value);

    [Callable] public void OnClickSettingButton() => Execute();

    /// <summary>What is wrong with the entries; none when they can be sent.</summary>
    public string? InputCheck() => DataBackupConst.Refusal(OldPassword, PasswordInput.Value, ConfirmPasswordInput.Value);

    /// <summary>
    /// Null means that no old password is asked for: Refusal then skips its checks and the request
    /// carries null. An empty text means that the field was left blank, which Refusal rejects.
    /// </summary>
    private string? OldPassword => isPasswordSetted && OldPasswordInput.Exists() ? OldPasswordInput.Value : null;

    protected override IEnumerator TryAsync(Action<string?> tell)
    {
        var (password, confirmation) = (PasswordInput.Value, ConfirmPasswordInput.Value);
        // A refusal ends the attempt before anything is sent. For a first password, "abcd1234"
        // confirmed as "abcd1235" passes the length and character checks and stops at the
        // comparison.
        if (InputCheck() is { } refusal)
        {
            tell(refusal);
            yield break;
        }
        var call = TransmigrationApiClient.SetPassword(
            new() { password = password, old_password = OldPassword, confirm_password = confirmation });
        yield return call;
        // Nothing is told after a failed call, so the base class opens no result dialog.
        if (!call.Succeeded) yield break;
        // A code without a case here also ends the attempt without a dialog.
        switch ((Code)call.Response!.result_code)
        {
            case Code.SUCCESS:
                // Nothing is told on success, because the result window takes the dialog's place.
                OnCompleteUpdatePasswordApi(password);
                // Until the window stands in front, another click would send the password again.
                while (NavigationHelper.IsTransition()) yield return null;
                break;
            case Code.INPUT_PASSWORD_NOT_MATCH: tell(DataBackupConst.HEADIN_ERROR_TEXT + DataBackupConst.MATCH_ERROR_TEXT); break;
            case Code.VALIDATION_ERROR: tell(DataBackupConst.HEADIN_ERROR_TEXT); break;
            case Code.INPUT_OLD_PASSWORD_NOT_MATCH:
                tell(DataBackupConst.HEADIN_ERROR_TEXT + DataBackupConst.OLD_PASSWORD_MATCH_ERROR_TEXT);
                break;
        }
    }

    /// <summary>
    /// PasswordSettingScreen also calls this, with an empty password, to show just the id. The id
    /// is not passed, since the window asks the server for it.
    /// </summary>
    internal void OnCompleteUpdatePasswordApi(string password) => NavigationHelper.GoToWindow<PasswordSettingResultWindow>(
        new PasswordSettingResultWindowParameter
        {
            dataBackupPassword = password,
            isFromTitle = isFromTitle,
            isUseBackground = isUseBackground,
            loadSettingName = MyroomConst.MYROOM_LOAD_SETTING_NAME,
        });
}
