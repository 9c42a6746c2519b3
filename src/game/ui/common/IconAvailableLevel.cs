namespace ONYR.UI.Scenes.Myroom.MyroomCommon.Const;

/// <summary>Whether an icon of a list can be chosen.</summary>
public enum IconAvailableLevel { AVAILABLE, UNAVAILABLE, INVALID }
