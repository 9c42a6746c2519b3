namespace ONYR.Network.Realtime;

/// <summary>What this client has heard about one enemy of the stage.</summary>
public sealed class BattleEnemySynchroData(BattleEnemyController enemy)
{
    public readonly int uniqueId = enemy.TypeUniqueId;

    /// <summary>The enemy as the stage placed it, whichever form it shows now.</summary>
    public readonly BattleEnemyController enemyController = enemy;

    /// <summary>
    /// Its hit points by everything that has been told. Below 0 where hits have crossed a heal that is still on its way.
    /// </summary>
    public int hp = enemy.Parameter.Hp;
    public bool isDead;

    /// <summary>
    /// Which guest was the last to tell of a stagger, or of an effect that holds it, and the timestamp of that; before the first, of its
    /// making or of this client's return.
    /// </summary>
    public (RealtimePlayer? By, long At) lastHold = (null, RealtimeNetwork.ServerTimestamp);
}
