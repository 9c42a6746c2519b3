namespace ONYR.Data.Const;

/// <summary>For which palette. A fight's is of another class, and asks for no type.</summary>
public enum StampType { CHAT = 1, BATTLE = 2 }

/// <summary>Where a stamp can be sent: everywhere, only in a fight, or only outside of one.</summary>
public enum StampActionType { ALL = 1, BATTLE = 2, OTHER = 3 }

public enum StampWindowStatus { OPEN = 0, CLOSE = 1 }
