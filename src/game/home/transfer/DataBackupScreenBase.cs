using ONYR.Data.WebAPI.Transmigration;

namespace ONYR.UI.DataBackup;

/// <summary>How a screen of the data transfer was reached.</summary>
public class DataBackupScreenParameter : ScreenParameterBase
{
    public bool IsFromTitle { get; set; }

    /// <summary>The screen has a picture of its own; otherwise the home's shows.</summary>
    public bool isUseBackground { get; set; } = true;
}

/// <summary>The parameter of the first screen, which also says what the account has for its transfer.</summary>
public sealed class DataBackupTopScreenParameter : DataBackupScreenParameter
{
    public bool IsPasswordSetted { get; set; }
    public string? TransmigrationID { get; set; }
}

/// <summary>A screen of the data transfer. From the title it brings a bar of its own, from the menu it uses the home's.</summary>
public abstract class DataBackupScreenBase : ScreenBase, IReturningScreen
{
    /// <summary>Where the transfer's screens and windows come from, in the title as at home.</summary>
    private const string LoadSetting = MyroomConst.MYROOM_LOAD_SETTING_NAME;

    [Authored] public TextureLoader Background { get; set; } = null!;
    [Authored] public string BackgroundName { get; set; } = "";
    [Authored] public SceneObject TitleHeader { get; set; } = null!;
    [Authored] public string ScreenTitle { get; set; } = "";

    protected DataBackupScreenParameter Entrance { get; private set; } = new();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        Entrance = parameter as DataBackupScreenParameter ?? new();
        TitleHeader.SetActive(Entrance.IsFromTitle);
        if (!Entrance.IsFromTitle)
        {
            MyroomUI.ScreenTitleHeader.IsActive = true;
            MyroomUI.Instance.SetScreenTitleName(ScreenTitle);
            MyroomUI.Footer.IsActive = false;
            MyroomUI.Chat.SetActive(false, isAnimation: true);
        }
        Background.SceneObject.SetActive(Entrance.isUseBackground);
        return Entrance.isUseBackground
            ? new Task(Background.LoadAsync(BackgroundName))
            : MyroomUI.CreateLoadBgTextureTask(ImageResourceSetting.Home.BackgroundImageName());
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        if (Entrance.isUseBackground) Background.Release();
        return null;
    }

    [Callable] public virtual void OnClickBackButton() => StartRoutine(GoToDataBackupTopScreenAsync(Entrance));

    public void OnClickReturnButton() => OnClickBackButton();

    protected override bool OnBackKey()
    {
        OnClickBackButton();
        return false;
    }

    /// <summary>Always with what the server says now.</summary>
    /// <param name="entrance">Also says how the way looks.</param>
    internal static IEnumerator GoToDataBackupTopScreenAsync(DataBackupScreenParameter entrance)
    {
        var menu = TransmigrationApiClient.GetTransmigrationMenu();
        using (CommonUI.BlockInput()) yield return menu;
        if (!menu.Succeeded) yield break;
        NavigationHelper.GoToScreen<DataBackupTopScreen>(new DataBackupTopScreenParameter
        {
            IsPasswordSetted = menu.Response!.is_password_setted,
            TransmigrationID = menu.Response.transmigration_id,
            IsFromTitle = entrance.IsFromTitle,
            isUseBackground = entrance.isUseBackground,
            isEnableFade = entrance.isEnableFade,
            isEnableLoading = entrance.isEnableLoading,
            isEnableTips = false,
            isPushHistory = false,
            transitionType = ScreenParameterBase.ScreenTransitionType.BACK,
            loadSettingName = LoadSetting,
        });
    }

    /// <summary>On the way deeper into the transfer.</summary>
    protected T Further<T>() where T : DataBackupScreenParameter, new() => new()
    {
        IsFromTitle = Entrance.IsFromTitle,
        isUseBackground = Entrance.isUseBackground,
        isEnableTips = false,
        isPushHistory = false,
        transitionType = ScreenParameterBase.ScreenTransitionType.FORWARD,
        loadSettingName = LoadSetting,
    };
}
