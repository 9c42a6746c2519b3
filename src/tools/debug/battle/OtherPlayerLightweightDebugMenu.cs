namespace ONYR.AppDebug.Menu;

/// <summary>Switches the plain effects of the other players on and off.</summary>
public sealed class OtherPlayerLightweightDebugMenu : DebugMenuItem
{
    public override float Veil => 0.4f;

    public override void OnDebugGUI()
    {
        using var row = GUI.Horizontal();
        if (GUIHelper.Button("機能On", SELECT_BUTTON_SIZE)) EffectGenerator.IsOtherPlayerLightweight = true;
        if (GUIHelper.Button("機能Off", SELECT_BUTTON_SIZE)) EffectGenerator.IsOtherPlayerLightweight = false;
    }
}
