/*
 * Shows whether the account has a transfer password and leads on to setting one, changing it or
 * taking over data. The base class's GoToDataBackupTopScreenAsync brings the server's answer in
 * the parameter, which OnScreenActive keeps in state for the button handlers. Whether the player
 * came from the title decides about the menu button, the home's common UI and where the back
 * button leads.
 */
using ONYR.UI.Scenes.Myroom.MenuTop;
using ONYR.UI.Title;

namespace ONYR.UI.DataBackup;

/// <summary>Where a data transfer begins: on the old device with a password, on the new one with taking the data over.</summary>
public sealed class DataBackupTopScreen : DataBackupScreenBase
{
    private DataBackupTopScreenParameter state = new();

    [Authored] public SceneObject WithoutPassword { get; set; } = null!;
    [Authored] public SceneObject WithPassword { get; set; } = null!;
    [Authored] public Label TransmigrationIdLabel { get; set; } = null!;
    [Authored] public SceneObject? MenuButton { get; set; }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.DataBackupScreen());
        // A parameter of another type, or none, counts as an account without a password, reached
        // from the menu.
        state = parameter as DataBackupTopScreenParameter ?? new();
        if (state.IsPasswordSetted && state.TransmigrationID is { } id) TransmigrationIdLabel.Text = id;
        WithoutPassword.SetActive(!state.IsPasswordSetted);
        WithPassword.SetActive(state.IsPasswordSetted);
        MenuButton.SetShown(!state.IsFromTitle);
        var opening = base.OnScreenActive(parameter);
        // From the menu, the opening also waits for the home's common UI, while from the title
        // only the base class's work counts.
        return state.IsFromTitle ? opening : WhenAllTask(opening!, MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: false, null));
    }

    [Callable]
    public override void OnClickBackButton()
    {
        // The base class's version would open this very screen again, so here the way leads out of
        // the transfer.
        if (!state.IsFromTitle) NavigationHelper.GoBackScreen();
        else NavigationHelper.GoToScreenWithCleanCache<TitleTopScreen>(new ScreenParameterBase
        {
            isEnableTips = false,
            isEnableFade = true,
            transitionType = ScreenParameterBase.ScreenTransitionType.BACK
        });
    }

    [Callable] public void OnClickMenuButton() => Header.TransitWindow<MenuTopWindow>(new() { disableBackKey = false });

    [Callable]
    public void OnClickPasswordSettingButton()
    {
        // Further copies only how the screen was reached, so the account's state is added here.
        // The id is read back from the label and goes along only when a password is set.
        var next = Further<DataBackupTopScreenParameter>();
        (next.IsPasswordSetted, next.TransmigrationID) = (state.IsPasswordSetted, state.IsPasswordSetted
            ? TransmigrationIdLabel.Text : null);
        if (state.IsPasswordSetted) NavigationHelper.GoToScreen<PasswordChangeSettingScreen>(next);
        else NavigationHelper.GoToScreen<PasswordSettingScreen>(next);
    }

    [Callable]
    public void OnClickDataBackupButton() =>
        NavigationHelper.GoToScreen<DataBackupExecuteScreen>(Further<DataBackupExecuteScreenParameter>());
}
