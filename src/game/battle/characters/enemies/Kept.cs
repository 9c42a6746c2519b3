namespace ONYR.UI.Utility.Battle;

public partial class BattleEnemyController
{
    public bool CanTransformation => Forms.Count > 0;
}

public partial class BattleEnemyParameter
{
    public bool IsNotHaveHate() => hateDict.Values.All(hate => hate == 0);
}
