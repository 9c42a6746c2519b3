namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitDetailWindowParameter : WindowParameterBase
{
    public MasterUnitData? masterUnit { get; set; }
    public UnitDetailWindowOption option { get; set; } = new();
}

/// <summary>Tells who a unit is.</summary>
public sealed class UnitDetailWindow : GoodsDetailWindow
{
    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (UnitDetailWindowParameter)parameter!;
        var (unit, option) = (asked.masterUnit!, asked.option);
        var values = new ClientUnitData(UserUnitData.CreateTemporary(unit.unit_id, option.isMaxLevelDisplay ? MasterData.Rarity[unit.rarity_id].unit_max_level : 1, 1), new Player());
        values.CalculateParameter(true);
        Display.Setup(ImageResourceSetting.Unit.GetUnitThumbTextureName(unit.unit_id), unit.rarity_id, unit.name, unit.explanation, unit.eponym, values.Status);
        Opened((OnyrPanelDepth)option.baseDepth, option.depthOffset, option.onCloseDetailWindow);
        return null;
    }
}
