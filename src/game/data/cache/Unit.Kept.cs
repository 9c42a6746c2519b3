/*
 * Builds the gacha's window options for one unit, whose arousal button can only gray out for base
 * forms.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitDetailWindowOption
{
    public static UnitDetailWindowOption CreatePresentPreset(int unitId)
    {
        var option = CreateGachaAppealPreset();
        option.isUseArousalButtonGrayOutPrecess = unitId == MasterData.Unit[unitId].base_unit_id;
        return option;
    }
}
