namespace ONYR.Data.Code;

/// <summary>How a raid ended.</summary>
public enum BattleFinishType { NONE, CLEAR, RETIRE, TIMEUP, ANNIHILATION, ANYONE_DESTRUCTION }

/// <summary>What brings a fallen player back.</summary>
public enum BattleContinueType { RESCUE = 1, COIN = 2 }

public enum BattleMemberConnectionStatus { DISCONNECTING, CONNECTING }

public enum BattleSurvivalStatus { DEAD, LIVE }

/// <summary>Whether the server counts a raid as lost.</summary>
public enum BattleStatus { NONE, LOSE }
