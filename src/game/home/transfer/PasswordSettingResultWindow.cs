/*
 * Shows the transfer id, offers a mail with id and password, and returns to the first transfer
 * screen. The password comes with the parameter and is empty when only the id was asked for, while
 * the id is fetched from the server on opening.
 */
using ONYR.Data.WebAPI.Transmigration;

namespace ONYR.UI.DataBackup;

public sealed class PasswordSettingResultWindowParameter : WindowParameterBase
{
    public string? dataBackupPlayerId { get; set; }
    public string dataBackupPassword { get; set; } = "";
    public bool isFromTitle { get; set; } = true;
    public bool isUseBackground { get; set; } = true;
}

/// <summary>Tells what the new device will ask for, and writes it into a mail if the player wants.</summary>
public sealed class PasswordSettingResultWindow : WindowBase
{
    private PasswordSettingResultWindowParameter param = new();

    [Authored] public Label TransmigrationIdLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        param = parameter as PasswordSettingResultWindowParameter ?? new();
        // The answer goes into the label and into param, from which OnClickSendMail takes the id.
        // A missing id becomes an empty text.
        return new Task(TransmigrationApiClient.GetTransmigrationMenu(answer =>
            TransmigrationIdLabel.Text = param.dataBackupPlayerId = answer.transmigration_id ?? ""));
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickOk()
    {
        NavigationHelper.AllWindowClose();
        // This window has just been closed, so the routine that asks the server and changes the
        // screen runs on CommonUI.
        CommonUI.Instance.StartRoutine(DataBackupScreenBase.GoToDataBackupTopScreenAsync(new()
        {
            IsFromTitle = param.isFromTitle,
            isUseBackground = param.isUseBackground,
            isEnableFade = true,
            isEnableLoading = false,
        }));
    }

    protected override bool OnBackKey()
    {
        OnClickOk();
        return false;
    }

    [Callable]
    public void OnClickSendMail()
    {
        // Join puts each part on a line of its own, and an empty password leaves its line blank.
        // Subject and body are escaped separately because a blank, a line break or an "&" in them
        // would break up the address.
        var body = string.Join(DataBackupConst.NEW_LINE_STRING, DataBackupConst.DATA_BACKUP_MAIL_HEADLINE,
            DataBackupConst.DATA_BACKUP_MAIL_TITLE_PLAYER_ID, param.dataBackupPlayerId,
            DataBackupConst.DATA_BACKUP_MAIL_TITLE_PASSWORD, param.dataBackupPassword, DataBackupConst.DATA_BACKUP_MAIL_WARNING_MESSAGE);
        var subject = Uri.EscapeDataString(DataBackupConst.DATA_BACKUP_MAIL_SUBJECT);
        Machine.Current.Open($"mailto:?subject={subject}&body={Uri.EscapeDataString(body)}");
    }
}
