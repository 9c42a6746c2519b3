namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>
/// What all screens of the workshop do alike: begin where their parameter says, and note there how far the player has come.
/// </summary>
public abstract class WeaponOperationScreen<TParameter> : WeaponScreenBase where TParameter : WeaponScreenParameter, new()
{
    public TParameter ScreenParam { get; private set; } = new();

    /// <summary>The first window of a screen that is opened without a parameter of its own kind.</summary>
    protected virtual int UsualFirstWindow => 0;

    protected abstract WindowParameterBase CreateWindowParameter();

    /// <summary>Whether the choices reach as far as a window. A weapon that was chosen on an earlier visit may be gone.</summary>
    protected virtual bool CanBeginAt(int windowType, WindowParameterBase parameter) =>
        parameter is WeaponWindowParameterBase { BaseUserWeaponId: not 0 };

    protected T Bound<T>(T parameter) where T : WeaponWindowParameterBase
    {
        parameter.Choices.SetBaseWeapon(ScreenParam.userWeaponId);
        parameter.Choices.isBaseSelect = ScreenParam.isBaseSelect;
        return parameter;
    }

    protected override void SetScreenState(ScreenParameter? parameter)
    {
        ScreenParam = parameter as TParameter
            ?? new() { windowType = UsualFirstWindow, transitionType = (parameter as ScreenParameterBase)?.transitionType ?? default };
        ScreenTitleSetter = WindowList.ElementAtOrDefault(ScreenParam.windowType)?.ScreenTitle ?? "";
    }

    protected override Task OnWeaponScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.WeaponBuildup());
        var first = CreateWindowParameter();
        first.transitionType = ScreenParam.transitionType;
        return GoToWindowAsync(CanBeginAt(ScreenParam.windowType, first) ? ScreenParam.windowType : 0, first, isClose: true);
    }

    protected override Task OnWeaponScreenInactive(ScreenParameter? parameter)
    {
        NavigationHelper.AllWindowClose();
        return Task.Empty();
    }

    protected override Task OnWeaponScreenFrameOutEnd(ScreenParameter? parameter) => Task.Empty();

    protected override void OnStep(int windowType, WindowParameter? parameter)
    {
        ScreenParam.windowType = windowType;
        if (parameter is WeaponWindowParameterBase own)
            (ScreenParam.userWeaponId, ScreenParam.isBaseSelect) = (own.BaseUserWeaponId, own.Choices.isBaseSelect);
    }

    protected override void UpdateGoBackWeaponScreenParam()
    {
        ScreenParam.isLoadingBG = true;
        GoBackParameter = ScreenParam;
    }
}
