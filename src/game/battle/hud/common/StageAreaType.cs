namespace ONYR.UI.Utility.Battle;

/// <summary>What the stages of an area are for.</summary>
public enum StageAreaType { NORMAL = 1, TRAINING = 2, TUTORIAL = 3 }
