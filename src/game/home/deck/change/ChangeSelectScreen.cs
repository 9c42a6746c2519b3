/*
 * Describes the slot to be changed and runs the screen for it. The parameter's screen type alone
 * decides between main and sub slot. On activation the screen resolves its parameter, picks the
 * title and sets up the controller; the list animation is reset at frame-in and started when that
 * ends, and the controller is released when the screen goes inactive.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public abstract class ChangeSelectScreenParameter<T> : OneDeckScreenParameter where T : class
{
    /// <summary>What the slot holds now.</summary>
    public T? held { get; set; }

    public SortSettingScreenType screenType { get; set; }
    /// <summary>
    /// Any other type counts as a sub slot, INVALID included.
    /// </summary>
    public bool IsMain => screenType is SortSettingScreenType.UNIT_CHANGE or SortSettingScreenType.WEAPON_CHANGE;
}

public sealed class UnitChangeSelectScreenParameter : ChangeSelectScreenParameter<UserUnitData>
{
    /// <summary>
    /// Another name for held: both read and write the same value.
    /// </summary>
    public UserUnitData? userUnit { get => held; set => held = value; }
}

public sealed class WeaponChangeSelectScreenParameter : ChangeSelectScreenParameter<UserWeaponData>
{
    /// <summary>0 would be the change of a unit.</summary>
    public WeaponChangeSelectScreenParameter() => screenType = SortSettingScreenType.INVALID;

    public UserWeaponData? userWeapon { get => held; set => held = value; }
}

/// <summary>The screen on which one slot of a deck is changed.</summary>
public abstract class ChangeSelectScreen<TRecord, TIcon>(string mainTitle, string subTitle) : DeckFormationScreenBase
    where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    [Authored] private ChangeSelectController<TRecord, TIcon> ScreenCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // The resolved parameter is used from here on, also for the base call, instead of the
        // argument. The cast demands one for the same kind of record as this screen.
        var slot = (ChangeSelectScreenParameter<TRecord>)UserData.GetUseScreenParameter(parameter, isUpdateCache: true)!;
        ScreenTitleSetter = slot.IsMain ? mainTitle : subTitle;
        ScreenCtrl.Setup(slot, slot.screenType);
        return base.OnScreenActive(slot);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        ScreenCtrl.SetupAnimation();
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        ScreenCtrl.StartAnimation();
        return base.OnScreenFrameInEnd(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ScreenCtrl.Release();
        return base.OnScreenInactive(parameter);
    }
}
