/*
 * Reads the current deck's number, 0 without member or deck.
 */
namespace ONYR.UI.Scenes.Matching;

public partial class BigBattleRoomJoinUserCtrl
{
    public int DeckNumber => PlayerData?.GetCurrentDeckData()?.deck_number ?? 0;
}
