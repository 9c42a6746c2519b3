/*
 * Passes isSynchro to Dead, marking the death as a synchronised one.
 */
namespace ONYR.Network.Realtime;

public partial class BattleEnemySynchroManager
{
    public void DeadActionFromSynchro(BattleEnemyController enemy) => enemy.Dead(isSynchro: true);
}
