/*
 * Tells whether all recorded hate is zero, also when none is recorded.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleEnemyParameter
{
    public bool IsNotHaveHate() => hateDict.Values.All(hate => hate == 0);
}
