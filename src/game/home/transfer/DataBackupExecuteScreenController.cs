/*
 * Sends a transfer id and password to the server and turns the answer into a dialog text. The
 * button calls Execute of the base class, which prepares the dialog, runs TryAsync and then shows
 * the text it was told, or nothing if that is null. Take stores the new account and picks the
 * text. After a success, closing the dialog leads through CloseCommonWindow to a restart of the
 * game.
 */
using System.Globalization;
using ONYR.Data.WebAPI.Transmigration;
using ONYR.Data.WebAPI.Transmigration.Response;
using Code = ONYR.Data.WebAPI.Transmigration.ExecuteApiResultCode;

namespace ONYR.UI.DataBackup;

/// <summary>Asks the server for the account that belongs to a transfer id and its password. The game then starts anew with it.</summary>
public sealed class DataBackupExecuteScreenController : DataBackupControllerBase
{
    [Authored] public TextInput TransmigrationPlayerIdInput { get; set; } = null!;
    [Authored] public TextInput PasswordInput { get; set; } = null!;
    [Authored] public Label WarningMessage1Label { get; set; } = null!;

    public void Setup()
    {
        TransmigrationPlayerIdInput.Value = PasswordInput.Value = "";
        // UnlockDay counts the day from its hour of change. With a change at 5:00, 3:00 on 10
        // March still belongs to the 9th and the label says 3/10, while at 6:00 it says 3/11.
        WarningMessage1Label.Text = Dated(DataBackupConst.DATA_BACKUP_WARNING_MESSAGE_TEXT, DataBackupCautionsWindow.UnlockDay).Trim();
    }

    public void UpdateTransmigrationPlayerId(string text) => Update(TransmigrationPlayerIdInput, text, "transmigrationPlayerId");

    public void UpdatePassword(string text) => Update(PasswordInput, text, "password");

    /// <summary>
    /// Reads the field and writes it back trimmed. A text of more than 12 characters is only
    /// logged, and the field stays as it is.
    /// </summary>
    [Callable] public void OnUpdateTransmigrationPlayerIdInputField() => UpdateTransmigrationPlayerId(TransmigrationPlayerIdInput.Value);

    [Callable] public void OnUpdatePasswordInputField() => UpdatePassword(PasswordInput.Value);

    [Callable] public void OnClickExecuteButton() => Execute();

    /// <summary>
    /// Checks only that something was entered. The rules for length and characters are not applied
    /// here, so the server judges the rest.
    /// </summary>
    public bool InputCheck() => TransmigrationPlayerIdInput.Value.Length > 0 && PasswordInput.Value.Length > 0;

    protected override IEnumerator TryAsync(Action<string?> tell)
    {
        var (id, password) = (TransmigrationPlayerIdInput.Value, PasswordInput.Value);
        if (!InputCheck())
        {
            tell(DataBackupConst.HEADIN_EXECUTE_ERROR_TEXT + DataBackupConst.EMPTY_ERROR_TEXT);
            yield break;
        }
        var call = TransmigrationApiClient.Execute(new() { transmigration_id = id, password = password });
        yield return call;
        // A failed call tells nothing, so no result dialog opens.
        if (call.Succeeded) tell(Take(call.Response!));
    }

    private string? Take(TransmigrantionExecuteResponseData answer)
    {
        // The account is stored before the result code is looked at, and an id of 0 leaves the
        // device's account alone. ForgetAccount comes after the new id is saved.
        if (answer.user_id != 0)
        {
            Debug.Log("ユーザーIDを変更");
            UserContext.SaveNewUserId(answer.user_id);
            UserData.ForgetAccount();
        }
        switch ((Code)answer.result_code)
        {
            case Code.SUCCESS:
                // The back key gets the result of the centre button, whose action is the restart.
                // Both settings belong to this attempt's dialog, because the base class makes a
                // new one each time.
                Dialog.BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_CENTER;
                Dialog.OnActionOutFrameCenter = CloseCommonWindow;
                return DataBackupConst.DATA_BACKUP_EXECUTE_SUCCESS;
            // A release date that does not have the expected format gives null, and then no dialog
            // opens.
            case Code.EXECUTE_OVER:
                // The text speaks of the server's five o'clock, so the day is the server's, too.
                return DateTime.TryParseExact(answer.release_datetime, DateTimeHelper.Full, null, DateTimeStyles.None, out var release)
                    ? Dated(DataBackupConst.EXECUTE_OVER_ERROR_TEXT, release) : null;
            case Code.INPUT_PASSWORD_NOT_MATCH:
                return DataBackupConst.HEADIN_EXECUTE_ERROR_TEXT + DataBackupConst.INPUT_PASSWORD_NOT_MATCH_ERROR_TEXT;
            case Code.INVALID_TRANSMIGRATION_ID:
                return DataBackupConst.HEADIN_EXECUTE_ERROR_TEXT + DataBackupConst.INVALID_TRANSMIGRATION_ID_ERROR_TEXT;
            case Code.OTHER_MACHINE_IN_COMBAT: return DataBackupConst.IN_BATTLE_ERROR_TEXT;
            default: return null;
        }
    }

    private static string Dated(string text, DateTime day) => string.Format(text, day.Month, day.Day);

    /// <summary>
    /// The routine runs on CommonUI and not on this controller, whose screen may not outlast the
    /// reload. Input stays blocked until the reload has ended.
    /// </summary>
    public static void CloseCommonWindow() => CommonUI.Instance.StartRoutine(RebootAsync());

    /// <summary>Everything is loaded again, for the account that the device now has.</summary>
    private static IEnumerator RebootAsync()
    {
        using var block = CommonUI.BlockInput();
        yield return CommonManager.Instance.RepeatAppInitializeAsync(isSkipPurchaseAlert: true);
    }
}
