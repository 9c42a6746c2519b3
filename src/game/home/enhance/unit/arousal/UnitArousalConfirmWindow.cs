/*
 * Asks the player to confirm an awakening. The parameter carries the unit, its next form, the soul
 * held and needed, the items and the callback. Setup hands the common part to Ask in the base
 * controller, then fills the comparison and the material grid; the button calls Agree, which
 * closes the window before it runs the callback.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitArousalConfirmWindowParameter : WindowParameterBase
{
    public Player ownerPlayer = null!;
    public UserUnitData arousalUserUnitData = null!;
    public MasterUnitData? nextMasterUnitData;
    public int possessionSoul, arousalNeedSoul;
    public MasterUnitArousalItemData[] arousalItems = [];
    public Action? onClickExecuteArousalButton;
}

public sealed class UnitArousalConfirmWindow : UnitConfirmWindow<UnitArousalConfirmWindowParameter>;

/// <summary>Asks before a unit awakens.</summary>
public sealed class UnitArousalConfirmWindowController : UnitConfirmWindowController<UnitArousalConfirmWindowParameter>
{
    [Authored] private UnitArousalStatusDisplay ArousalStatusDisplay { get; set; } = null!;
    [Authored] private MaterialItemGrid Materials { get; set; } = null!;

    [Callable] public void OnClickExecuteArousalButton() => Agree();

    public override void Setup(UnitArousalConfirmWindowParameter windowParam)
    {
        var unit = windowParam.arousalUserUnitData;
        Ask(unit, windowParam.possessionSoul, windowParam.arousalNeedSoul, windowParam.onClickExecuteArousalButton);
        // With isNextArousalUnit true the display reads the next form without a null check, so
        // nextMasterUnitData must be set here although its type allows null.
        ArousalStatusDisplay.Setup(unit, windowParam.nextMasterUnitData, isNextArousalUnit: true, windowParam.ownerPlayer);
        Materials.SetUnitArousalMaterial(windowParam.arousalItems);
    }

    public override void Release()
    {
        ArousalStatusDisplay.Release();
        Materials.Release();
    }
}
