namespace ONYR.UI.Scenes.Myroom;

public abstract class NewGoodsWindowParameter : WindowParameterBase
{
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

/// <summary>Announces something that the player has for the first time.</summary>
public abstract class NewGoodsWindow<T> : WindowBase where T : NewGoodsWindowParameter
{
    protected abstract void Setup(T parameter);
    protected abstract void Release();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var own = (T)parameter!;
        PanelDepthSetting!.Setup(own.windowPanelDepth, own.windowPanelDepthOffset, isImmediate: true);
        Setup(own);
        return Task.Empty();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Release();
        return null;
    }

    [Callable] public void OnClickOKButton() => GoBack();
}

public sealed class NewUnitGetWindow : NewGoodsWindow<NewUnitGetWindowParameter>
{
    [Authored] private UnitStatusDisplay UnitStatus { get; set; } = null!;

    protected override void Setup(NewUnitGetWindowParameter parameter) => UnitStatus.Setup(parameter.masterUnit);
    protected override void Release() => UnitStatus.Release();
}

public sealed class NewWeaponGetWindow : NewGoodsWindow<NewWeaponGetWindowParameter>
{
    [Authored] private WeaponStatusDisplay WeaponStatus { get; set; } = null!;

    protected override void Setup(NewWeaponGetWindowParameter parameter) => WeaponStatus.Setup(parameter.masterWeapon);
    protected override void Release() => WeaponStatus.Release();
}
