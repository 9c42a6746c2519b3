/*
 * Asks the server for the state of the account transfer, then opens the backup screen with it, or
 * goes back when closed.
 */
using ONYR.Data.WebAPI.Transmigration;
using ONYR.UI.DataBackup;

namespace ONYR.UI.Title;

/// <summary>Leads from the title to the transfer of an account to another device.</summary>
public sealed class StartUpTransferWindow : WindowBase
{
    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>
    /// The change of screen sits in the answer's callback, because the password flag and the
    /// transfer ID come from there. IsFromTitle tells the screen where the player came from.
    /// </summary>
    [Callable]
    public void OnClickTransfer() => StartRoutine(TransmigrationApiClient.GetTransmigrationMenu(answer =>
        NavigationHelper.GoToScreenWithCleanCache<DataBackupTopScreen>(new DataBackupTopScreenParameter
        {
            IsPasswordSetted = answer.is_password_setted,
            TransmigrationID = answer.transmigration_id,
            IsFromTitle = true,
            isEnableTips = false,
            isEnableFade = true,
            loadSettingName = MyroomConst.MYROOM_LOAD_SETTING_NAME,
        })));

    [Callable] public void OnClickClose() => GoBack();
}
