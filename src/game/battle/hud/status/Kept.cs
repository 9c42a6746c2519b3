/*
 * Tells by the list's count whether a badge index has an entry: with three badges, 2 passes and 3
 * does not.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleStatusUIManager
{
    public enum BadgeStatusUIType { RIGHT, CENTER, LEFT }

    public bool ExeistBadgeStatusUI(int index) => index < BadgeStatusUIList.Count;
}
