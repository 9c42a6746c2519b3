namespace ONYR.UI.Scenes.BigBattle;

/// <summary>What a member finds who returns to a raid.</summary>
public enum ReturnBattleResultStatus { NONE, SUCCESS, END_BATTLE, IS_HOST }
