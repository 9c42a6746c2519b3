/*
 * Defines the windows for a new unit and a new weapon, with their parameters. The opener puts the
 * master row and the panel depth into the parameter; on activation the window hands them to its
 * controller, and on leaving it releases the controller.
 */
namespace ONYR.UI.Scenes.Myroom;

public abstract class NewGoodsWindowParameter : WindowParameterBase
{
    /// <summary>
    /// Applies when the opener sets no depth. NewItemGetProduction always passes its own depth and
    /// offset.
    /// </summary>
    public OnyrPanelDepth windowPanelDepth { get; set; } = OnyrPanelDepth.FrontWindow;
    public int windowPanelDepthOffset { get; set; }
}

public sealed class NewUnitGetWindowParameter : NewGoodsWindowParameter
{
    public MasterUnitData? masterUnit { get; set; }
}

public sealed class NewWeaponGetWindowParameter : NewGoodsWindowParameter
{
    public MasterWeaponData? masterWeapon { get; set; }
}

public sealed class NewUnitGetWindow : WindowBase
{
    [Authored] private NewUnitGetWindowCntroller WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // The window needs this very parameter type: another one fails at the cast, and null at
        // the first read below.
        var asked = (NewUnitGetWindowParameter)parameter!;
        WindowCtrl.Setup(asked.masterUnit, asked.windowPanelDepth, asked.windowPanelDepthOffset);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}

public sealed class NewWeaponGetWindow : WindowBase
{
    [Authored] private NewWeaponGetWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // As with units, a parameter of the other kind fails here and isn't ignored.
        var asked = (NewWeaponGetWindowParameter)parameter!;
        WindowCtrl.Setup(asked.masterWeapon, asked.windowPanelDepth, asked.windowPanelDepthOffset);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
