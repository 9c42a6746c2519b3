namespace Engine.Extensions;

/// <summary>How to change to another scene. The navigator changes the record while it works.</summary>
public class SceneParameter
{
    /// <summary>Pass through the empty bridge scene, so that the old scene is gone before the new one loads.</summary>
    public bool isSafeParge { get; set; }
    /// <summary>Free memory between the old scene and the new one.</summary>
    public bool isCallGc { get; set; } = true;
    /// <summary>Forget the earlier scenes instead of adding the one that is left.</summary>
    public bool isResetSceneHistories { get; set; } = true;
    /// <summary>Start even while another scene change runs.</summary>
    public bool isForceSceneTransition { get; set; }
    public bool isPushHistory { get; set; } = true;
    public bool disableBackKey { get; set; } = true;
    public bool isClearScreenStack { get; set; } = true;
}

/// <summary>How to change to another screen. Going back changes the record.</summary>
public class ScreenParameter
{
    public bool isPushHistory { get; set; } = true;
    public bool disableBackKey { get; set; } = true;
    /// <summary>Free memory between the old screen and the new one.</summary>
    public bool isCallGc { get; set; }
    /// <summary>Ask only the load settings whose object has this name.</summary>
    public string? loadSettingName { get; set; }
}

/// <summary>How to open or close a window. Closing changes the record.</summary>
public class WindowParameter
{
    /// <summary>Free memory when the window has closed.</summary>
    public bool isCallGc { get; set; }
    /// <summary>Ask only the load settings whose object has this name.</summary>
    public string? loadSettingName { get; set; }
    /// <summary>Free for the caller.</summary>
    public int id { get; set; }
    /// <summary>Put it on the stack of open windows, from which going back takes them.</summary>
    public bool isPushHistory { get; set; } = true;
    public bool disableBackKey { get; set; } = true;
}
