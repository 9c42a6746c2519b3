/*
 * Finds the first seat that holds the given network player, or null.
 */
namespace ONYR.UI.Scenes.Matching;

public partial class BigBattleRoomDefaultScreen
{
    public BigBattleRoomJoinUserCtrl? GetBigBattleRoomJoinUserCtrl(int realtimePlayerId) =>
        joinUserCtrlList.Find(seat => seat.RealtimePlayerID == realtimePlayerId);
}
