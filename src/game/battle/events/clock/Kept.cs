/*
 * Gives the clock's whole seconds as milliseconds, 12 as 12000, and offline seconds with lost time
 * not deducted.
 */
namespace ONYR.Battle.Events;

public partial class BattleTimeManager
{
    public int ElapsedTimeMilliSecond => ElapsedTime * MILLISECOND_CORRECT_VALUE;

    public int GetElapsedTimeWithoutLossTime() =>
        IsOffline ? (int)Clock.SinceStart - offlineBattleStartTime : RoomPropertiesData.GetElapsedTime();
}
