/*
 * Binds a confirmation window to its controller: activation hands over the typed parameter, and
 * deactivation releases the controller.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The last question before a unit's enhancement.</summary>
public abstract class UnitConfirmWindow<TParameter> : MyroomWindowBase where TParameter : WindowParameterBase
{
    [Authored] private UnitConfirmWindowController<TParameter> WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A null parameter or one of another type skips Setup, so the controller keeps its earlier
        // state.
        if (parameter is TParameter own) WindowCtrl.Setup(own);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
