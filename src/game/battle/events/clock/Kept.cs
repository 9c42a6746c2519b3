namespace ONYR.Battle.Events;

public partial class BattleTimeManager
{
    public int ElapsedTimeMilliSecond => ElapsedTime * MILLISECOND_CORRECT_VALUE;
    public int GetBattleStartTime() => IsOffline ? offlineBattleStartTime : RoomPropertiesData.GetBattleStartTime();
}
