namespace ONYR.UI.Scenes.Myroom.MyroomCommon.Const;

/// <summary>Whether an icon of a list can be chosen. One that is only unavailable still takes clicks.</summary>
public enum IconAvailableLevel { AVAILABLE, UNAVAILABLE, INVALID }
