/*
 * Tells a player's unit from an enemy, with NONE as the default value.
 */
namespace ONYR.UI.Utility.Battle;

public enum BattleCharacterKind { NONE, PLAYER, ENEMY }
