namespace ONYR.UI.Utility.Battle;

public partial class BattleStatusUIManager
{
    public bool ExeistBadgeStatusUI(int index) => index < BadgeStatusUIList.Count;
}
