/*
 * Reads the current BigBattleRoomUI instance at each access, so its static shortcuts need that
 * instance to exist; the greeting sender does nothing outside a network room.
 */
namespace ONYR.UI.Scenes.Matching;

public partial class BigBattleRoomUI
{
    public static SceneObject WindowRoot => Instance.Windows;
    public static ScreenTitleHeader ScreenTitleHeader => Instance.TitleBar;
    public static SceneObject BlackBackground => Instance.Curtain;
}

public partial class BigBattleRoomUI
{
    public static bool IsReceiveMasterClientSwitched => Instance.isReceiveMasterClientSwitched;
}

public partial class MatchingRoomSynchroManager
{
    public static void SendGreetingData(int greetingId)
    {
        if (RealtimeNetwork.InRoom) RpcManager.Send(new GetGreetingData(greetingId));
    }
}
