namespace ONYR.UI.Utility.Battle;

public partial class BattlePlayerController
{
    public int CurrActionSkillID
    {
        get => currAttackID;
        set => currAttackID = value;
    }
}
