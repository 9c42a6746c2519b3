namespace ONYR.AppDebug.Menu;

/// <summary>Cuts the link to the room.</summary>
public sealed class RealtimeDebugMenu : DebugMenuItem
{
    public override void OnDebugGUI()
    {
        if (RealtimeNetwork.InRoom && GUIHelper.Button("切断", SELECT_BUTTON_SIZE)) RealtimeRoom.Disconnect();
    }
}
