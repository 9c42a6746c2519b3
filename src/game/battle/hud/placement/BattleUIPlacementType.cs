namespace ONYR.UI.Utility.Battle;

/// <summary>The hand for which the controls of a fight are laid out.</summary>
public enum BattleUIPlacementType { RIGHT = 0, LEFT = 1, NONE = 2 }
