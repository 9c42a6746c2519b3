namespace ONYR.Tools;

/// <summary>What the scenes that host a debug page have in common.</summary>
internal static class ToolScenes
{
    public static void BlackenCameras()
    {
        foreach (var camera in Camera.All) camera.Background = Colour.Black;
    }

    /// <summary>The right mouse button opens the debug menu again.</summary>
    public static void GiveMenuBack()
    {
        if (DebugMenu.Validation()) DebugMenu.Instance.IsEnableMenuControl = true;
    }
}
