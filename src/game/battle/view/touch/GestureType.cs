namespace ONYR.UI.Utility.Battle;

/// <summary>What a touch has turned out to be; None while that is open.</summary>
public enum GestureType { Pan, LongPress, Flick, Tap, None }

public enum FlickDirection { Down, Up, Left, Right }
