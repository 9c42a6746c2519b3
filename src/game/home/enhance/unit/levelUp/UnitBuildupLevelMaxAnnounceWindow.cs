namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitBuildupLevelMaxAnnounceWindowParameter : WindowParameterBase
{
    public UserUnitData userUnitData = null!;

    /// <summary>Where the way back from the arousal leads.</summary>
    public NavigationScreen goBackScreen = null!;
    public ScreenParameterBase? goBackScreenParam;

    /// <summary>Nobody asks for it at present.</summary>
    public Action? onClickCloseButton;
}

/// <summary>Offers the arousal of a unit that has just reached its highest level.</summary>
public sealed class UnitBuildupLevelMaxAnnounceWindow : MyroomWindowBase
{
    [Authored] private UnitBuildupLevelMaxAnnounceWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup((UnitBuildupLevelMaxAnnounceWindowParameter)parameter!);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        WindowCtrl.OnClickCloseButton();
        return false;
    }
}
