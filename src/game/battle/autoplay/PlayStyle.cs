namespace ONYR.UI.Utility.Battle;

/// <summary>How much of the craft a scripted player has.</summary>
public enum PlayStyle
{
    /// <summary>It runs out of warnings, and uses whatever is charged.</summary>
    Attentive,

    /// <summary>It only runs up and strikes.</summary>
    Blunt,

    /// <summary>It only deals with windows, and lets the fight go as it goes.</summary>
    Idle,
}
