namespace ONYR.Common;

/// <summary>Whether there is already a title screen to go back to when something fails.</summary>
public enum ApplicationSequence { START_UP = 0, AFTER_START_UP = 1 }
