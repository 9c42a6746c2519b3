/*
 * Shares the setup and the OK button between the windows for a new unit and a new weapon. Setup
 * places the panel at the given depth and then calls Show, which each derived class passes on to
 * its status display.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Announces something that the player has for the first time.</summary>
public abstract class NewGoodsController<TMaster> : ComponentBase where TMaster : class
{
    [Authored] private OnyrPanelDepthSetting WindowPanelDepthSetting { get; set; } = null!;

    /// <summary>
    /// A null master is handed on to the display as it is.
    /// </summary>
    public void Setup(TMaster? master, OnyrPanelDepth panelDepth, int panelDepthOffset)
    {
        WindowPanelDepthSetting.Setup(panelDepth, panelDepthOffset, isImmediate: true);
        Show(master);
    }

    /// <summary>
    /// Called by the window when it becomes inactive, to free what Show has set up.
    /// </summary>
    public abstract void Release();
    [Callable] public void OnClickOKButton() => NavigationHelper.GoBackWindow();

    protected abstract void Show(TMaster? master);
}

public sealed class NewUnitGetWindowCntroller : NewGoodsController<MasterUnitData>
{
    [Authored] private UnitStatusDisplay UnitStatus { get; set; } = null!;

    public override void Release() => UnitStatus.Release();
    protected override void Show(MasterUnitData? master) => UnitStatus.Setup(master);
}

public sealed class NewWeaponGetWindowController : NewGoodsController<MasterWeaponData>
{
    [Authored] private WeaponStatusDisplay WeaponStatus { get; set; } = null!;

    public override void Release() => WeaponStatus.Release();
    protected override void Show(MasterWeaponData? master) => WeaponStatus.Setup(master);
}
