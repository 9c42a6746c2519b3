/*
 * Starts the load without waiting; IsInit tells when it has ended.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattlePlayerSettingManager
{
    public void Init() => StartRoutine(InitAsync());
}
