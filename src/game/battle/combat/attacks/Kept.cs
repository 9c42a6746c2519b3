/*
 * Counts AttackSettingList anew at each read, so the number follows changes to the list.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleAttackController
{
    public int ComboCount => AttackSettingList.Count;
}
